namespace Components.Profile;

public sealed class ProfilePresenter(
    ProfileView view,
    IReactivePlayerStatisticsData statistics,
    IReactivePlayerGlobalData player,
    IAvatarLoader avatarLoader,
    ILeagueViewConfigsProvider leagues,
    ProfileTabsModel tabs,
    Signals signals) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        var top = view.ProfilePlayer;
        disposables.Add(player.Username.Subscribe(name => top.PlayerName.Plain = name ?? ""));
        disposables.Add(player.Level.Subscribe(top.SetLevel));
        disposables.Add(player.ExpOnLevel.Subscribe(_ => ShowProgress()));
        disposables.Add(player.ExpToNextLevel.Subscribe(_ => ShowProgress()));
        disposables.Add(player.LeagueId.Subscribe(league => top.Avatar.League = leagues.GetConfig(league)?.Frame));
        disposables.Add(player.Rank.Subscribe(rank => top.Avatar.RankNumber = rank));
        disposables.Add(player.AvatarUrl.Subscribe(_ => ShowAvatar()));

        Show(statistics.DuelStats, statistics.IsDuelStatsActive, view.DuelCategory);
        Show(statistics.RiskStats, statistics.IsRiskStatsActive, view.RiskCategory);
        Show(statistics.TournamentStats, statistics.IsTournamentStatsActive, view.TournamentCategory);

        disposables.Add(tabs.CurrentCategoryType.Subscribe(view.Show));
        disposables.Add(view.Tabs.Selected.Subscribe(tab => signals.Fire(new SetProfileTabSignal((ProfileTabsCategory)tab))));
    }

    public void ShowAvatar() => avatarLoader.Load(player.AvatarUrl.Value, view.ProfilePlayer.Avatar.Picture, true, BuiltInAvatar.Round);

    private void ShowProgress() => view.ProfilePlayer.SetXPProgress(player.ExpOnLevel.Value, player.ExpToNextLevel.Value);

    private void Show(LiveList<IStatisticItemModel> facts, ILive<bool> isActive, StatisticCategoryView category)
    {
        disposables.Add(isActive.Subscribe(active => category.Node.Active = active));
        disposables.Add(facts.Added.Subscribe(added => category.Add(added.Item)));
        disposables.Add(facts.Cleared.Subscribe(_ => category.Clear()));
        facts.Sync((_, fact) => category.Add(fact));
    }
}
