using Protocol.Lobby;

namespace Components.TournamentLobby;

/// <summary>Shows the tournament in the middle.</summary>
public sealed class TournamentLobbyPresenter(
    TournamentLobbyView view, TournamentCollection tournaments, TournamentsOutlook outlook, TournamentRules rules, IReactivePlayerGlobalData player, UpdateSharedModelCommand choose, Signals signals)
    : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        disposables.Add(tournaments.TournamentCount.Subscribe(count => view.Content.Alpha = count > 0 ? 1 : 0));
        disposables.Add(tournaments.CurrentTableReactive.Subscribe(_ => Show()));
        disposables.Add(outlook.TimeToResult.Subscribe(seconds =>
        {
            if (seconds == 0)
                ShowPosition();
            else
                ShowAwaited();
        }));
        disposables.Add(player.AvatarUrl.Subscribe(_ => ShowPlayer()));
        disposables.Add(player.LeagueId.Subscribe(_ => ShowPlayer()));
        disposables.Add(player.Rank.Subscribe(_ => ShowPlayer()));
        disposables.Add(rules.IsShown.Subscribe(isShown =>
        {
            view.Rules.SetRules(isShown, animated: true);
            (view.RulesButton.Node.Active, view.CloseRulesButton.Node.Active) = (!isShown, isShown);
        }));
        view.RulesButton.Clicked += () => rules.IsShown.Value = true;
        view.CloseRulesButton.Clicked += () => rules.IsShown.Value = false;
        view.Rules.Close.Clicked += () => rules.IsShown.Value = false;
    }

    private void ShowPlayer() => view.PlayerPosition.SetPlayer(player.AvatarUrl.Value, player.LeagueId.Value, player.Rank.Value);

    private void ShowPosition()
    {
        if (tournaments.Current is not { } current)
            return;
        view.PlayerPosition.Show(current.PlayerPosition);
        ShowAwaited();
    }

    private void ShowAwaited()
    {
        if (outlook.TimeToResult.Value > 0 && outlook.Awaited == tournaments.Current?.Name)
            view.PlayerPosition.ShowTimeToResult(outlook.TimeToResult.Value);
    }

    private void Show()
    {
        if (tournaments.Current is not { } current)
            return;
        view.Rewards.Show(current.RewardsTable);
        ShowPosition();
        choose.Run();
        signals.Fire(new SetTournamentBarBetSignal { Bet = current.BetValue, Currency = (int)current.BetCurrency });
    }
}

/// <summary>Keeps the cards and the tournaments together.</summary>
public sealed class BetSwitcherPresenter(BetSwitcherView view, TournamentCollection tournaments, Signals signals) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        disposables.Add(tournaments.TournamentCount.Subscribe(view.SetCount));
        disposables.Add(tournaments.CurrentTableReactive.Subscribe(view.MoveTo));
        tournaments.Reloaded += BindCards;
        view.Chosen += Choose;
        view.ArrowLeft.Clicked += () => Choose(tournaments.CurrentTable - 1);
        view.ArrowRight.Clicked += () => Choose(tournaments.CurrentTable + 1);
        view.LeaderboardAsked += signals.Fire<RequestLeaderboardSignal>;
    }

    private void BindCards()
    {
        foreach (var (index, tournament) in tournaments.Tournaments.Index())
            view.BetViews[index].Bind(tournament);
    }

    private void Choose(int index)
    {
        // While news are taken over, no tournament is in the middle.
        if (tournaments.CurrentTable >= 0 && index >= 0 && index < tournaments.Tournaments.Count)
            tournaments.CurrentTable = index;
    }
}
