namespace Components.GameOver;

public sealed class TournamentResultView
{
    public required TournamentTopBox InfoBox { get; init; }
    public required GameOverBanner Banner { get; init; }
    public required RankingsView Rankings { get; init; }
    public required GameOverButtons Buttons { get; init; }

    /// <summary>Says on the button for another match what it costs.</summary>
    public required ButtonWithBetView ButtonWithBetView { get; init; }

    /// <inheritdoc cref="DuelResultView.Touch"/>
    public required Button Touch { get; init; }
}

/// <summary>Shows how a tournament match has ended: the score, then the standings, then the ways on.</summary>
public sealed class GameOverTournamentPresenter(
    TournamentResults model,
    IntermediatePlayersInfo playersInfo,
    TournamentResultView view,
    IAvatarLoader avatarLoader,
    Input input,
    Signals signals) : ResultPresenter(view.Buttons, view.Touch, input, signals)
{
    private const float FadeTime = 0.4f;

    public override bool IsAnimating => model.IsAnimating.Value;

    public override SystemMessageConfigurationSignal WordWithoutResult =>
        model.IsTooLate ? SystemMessageConfigurationSignal.TournamentEndedFirst : base.WordWithoutResult;

    public override void Reset()
    {
        view.InfoBox.ResetPlayer();
        view.Banner.Show(show: false, time: 0);
        view.Rankings.Hide();
        base.Reset();
    }

    protected override void Bind()
    {
        disposables.Add(model.CurrentPosition.Subscribe(view.InfoBox.SetCurrentPosition));
        disposables.Add(model.Score.Subscribe(view.InfoBox.SetScore));
        disposables.Add(model.NewHighScoreReached.Subscribe(view.InfoBox.SetNewHighScoreReached));
        disposables.Add(model.Rankings.Added.Subscribe(added => view.Rankings.Add(added.Index, added.Item)));
        disposables.Add(model.Rankings.Cleared.Subscribe(_ => view.Rankings.Clear()));
        disposables.Add(model.Bet.Subscribe(view.ButtonWithBetView.SetBet));
        disposables.Add(model.Currency.Subscribe(view.ButtonWithBetView.SetCurrency));
        disposables.Add(model.IsAnimating.Changes.Where(isAnimating => isAnimating).Subscribe(_ => StartAnimation()));

        var player = playersInfo.LocalReactive;
        Follow(player, view.InfoBox.Avatar, avatarLoader, savePersistently: false);
        disposables.Add(player.LeagueId.Subscribe(view.InfoBox.SetLeague));
        disposables.Add(player.Rank.Subscribe(view.InfoBox.SetRank));
    }

    protected override void HurryUp()
    {
        base.HurryUp();
        view.Rankings.HurryUp();
        view.Banner.HurryUp();
        view.InfoBox.HurryUp();
    }

    private void StartAnimation() =>
        view.InfoBox.Show(() =>
            view.Banner.Show(show: true, FadeTime, () =>
                view.Rankings.Show(Buttons.Show)));
}
