using Components.Analytics;

namespace Components.Events;

public sealed partial class EventsSharedInstaller
{
    partial void InstallEndlessRewards(Bindings bind) => bind.EventScreen<IEventEndlessRewardsMainSequence>(
        EventTypeId.EndlessRewards, SceneNames.Event_EndlessRewards, EventRamps.Pier,
        opening: container => container.Get<IAnalyticEvents>().ChainEventOpen($"{container.Get<IPlayerGlobalData>().PlayerId}"));
}
