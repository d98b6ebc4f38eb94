using Components.Analytics;
using Components.Events.Elevator;

namespace Components.Events;

public sealed partial class EventsSharedInstaller
{
    partial void InstallElevator(Bindings bind)
    {
        bind.Single<EventElevatorRewardsAdsModel>();
        bind.EventScreen<IEventElevatorRewardsSequenceChain>(EventTypeId.TheGrandHotel, SceneNames.Event_Elevator, EventRamps.Lift,
            opening: container => container.Get<IAnalyticEvents>().AdEventOpen($"{container.Get<IPlayerGlobalData>().PlayerId}"));
    }
}
