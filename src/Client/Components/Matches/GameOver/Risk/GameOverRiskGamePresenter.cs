namespace Components.GameOver;

public sealed class RiskResultView
{
    public required SinglePlayerTopBox TopBox { get; init; }
    public required GameOverBanner Banner { get; init; }
    public required GameOverRewardsContentView Rewards { get; init; }
    public required GameOverButtons Buttons { get; init; }

    /// <inheritdoc cref="DuelResultView.Touch"/>
    public required Button Touch { get; init; }
}

/// <summary>Shows how a risk match has ended: the score against the goal, then the rewards, then the ways on.</summary>
public sealed class GameOverRiskGamePresenter(
    GameResults gameResults,
    IntermediatePlayersInfo playersInfo,
    RiskResultView view,
    IAvatarLoader avatarLoader,
    Input input,
    Signals signals) : ResultPresenter(view.Buttons, view.Touch, input, signals)
{
    private const float BannerFade = 0.4f;

    public override bool IsAnimating => gameResults.IsAnimating;

    public override void Reset()
    {
        view.TopBox.ResetPlayer();
        view.Rewards.ResetField();
        view.Banner.Show(show: false, time: 0);
        base.Reset();
    }

    protected override void Bind()
    {
        disposables.Add(gameResults.MyScoreReactive.Subscribe(view.TopBox.SetScore));
        disposables.Add(gameResults.GoalReactive.Subscribe(view.TopBox.SetGoal));
        disposables.Add(gameResults.DidWinReactive.Subscribe(view.TopBox.SetDidWin));
        disposables.Add(gameResults.DidWinReactive.Subscribe(view.Banner.SetWinner));
        disposables.Add(gameResults.Rewards.Cleared.Subscribe(_ => view.Rewards.ResetField()));
        disposables.Add(gameResults.Rewards.Added.Subscribe(added => view.Rewards.InitializeReward(added.Item)));
        disposables.Add(gameResults.IsAnimatingReactive.Where(isAnimating => isAnimating).Subscribe(_ => StartAnimation()));

        var player = playersInfo.LocalReactive;
        Follow(player, view.TopBox.Avatar, avatarLoader);
        disposables.Add(player.LeagueId.Subscribe(view.TopBox.SetLeague));
        disposables.Add(player.Rank.Subscribe(view.TopBox.SetRank));
    }

    protected override void HurryUp()
    {
        base.HurryUp();
        view.Rewards.HurryUp();
        view.Banner.HurryUp();
        view.TopBox.HurryUp();
    }

    private void StartAnimation() =>
        view.TopBox.Show(() =>
            view.Banner.Show(show: true, BannerFade, () =>
                view.Rewards.GetShowRewardsSequence(Buttons.Show)));
}
