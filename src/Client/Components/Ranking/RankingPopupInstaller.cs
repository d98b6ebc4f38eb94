using Components.Lobby;

namespace Components.Ranking;

public sealed class RankingPopupInstaller(RankingPopupView view, Canvas canvas) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<CanvasRegisteringComponent>().AsInterfaces().With(canvas);
        bind.Single<RankingPresenter>().AsAll();
        bind.Single<RankingActionSource>();
        bind.Single<IRankingPopupSequence, RankingPopupSequence>();
        bind.Provides<IRankingPopupSequence>();
        bind.RunsWhileShown<SequenceStarterServiceSystem<IRankingPopupSequence>>();
        // Hidden by somebody else it may still be there, and must not swallow what is meant for others.
        bind.On<HardwareBackPressSignal>().Unhandled()
            .Calls<RankingActionSource>((source, press) => press.DidHandle = source.TrySetResult(RankingActionSource.Action.Exit));
    }
}
