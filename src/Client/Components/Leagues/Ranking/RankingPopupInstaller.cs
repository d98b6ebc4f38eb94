namespace Components.Ranking;

public sealed class RankingPopupInstaller(RankingPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<RankingPresenter>().AsAll();
        bind.Popup<IRankingPopupSequence, RankingPopupSequence, RankingActionSource, RankingActionSource.Action>(closed: RankingActionSource.Action.Exit);
    }
}
