using Components.Events.Combomania;

namespace Components.GameOver;

public sealed partial class GameOverDuelGameInstaller
{
    partial void InstallCombomania(Bindings bind)
    {
        bind.Single<MoveToEventCombomaniaWatchAdCommand>();
        bind.On<RewardsShownSignal>().Calls<MoveToEventCombomaniaWatchAdCommand>((command, _) => command.Execute().Detach());
        bind.On<RematchSignal>().Calls<MoveToEventCombomaniaWatchAdCommand>((command, _) => command.Leave());
        bind.On<PlayAgainSignal>().Calls<MoveToEventCombomaniaWatchAdCommand>((command, _) => command.Leave());
        bind.On<BackSignal>().Calls<MoveToEventCombomaniaWatchAdCommand>((command, _) => command.Leave());
        bind.On<SceneDeactivatedSignal>().Here().Calls<MoveToEventCombomaniaWatchAdCommand>((command, _) => command.Leave());
    }
}
