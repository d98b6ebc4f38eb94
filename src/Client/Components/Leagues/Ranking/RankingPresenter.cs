namespace Components.Ranking;

public sealed class RankingPresenter(RankingPopupView view, LadderSystem ladder, IReactivePlayerGlobalData player, RankingActionSource actionSource)
    : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.CloseButton.Clicked += () => actionSource.TrySetResult(RankingActionSource.Action.Exit);
        disposables.Add(ladder.Leagues.Cleared.Subscribe(_ => view.ResetItems()));
        disposables.Add(ladder.Leagues.Added.Subscribe(added => Add(added.Item)));
        ladder.Leagues.Sync((_, league) => Add(league));
    }

    private void Add(League league)
    {
        view.CreateRankPreview(league);
        if (league.Id == player.LeagueId.Value)
            view.ShowPlayer(league.Id, player.AvatarUrl.Value, player.Rank.Value);
    }
}
