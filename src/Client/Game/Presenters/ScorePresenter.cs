using GameLogic;

namespace GameUI;

/// <summary>Keeps one player's column at what his scoreboard says.</summary>
public sealed class ScorePresenter(GameModel model, Scoreboard board, ScoreView view, ScorePresenter.Settings settings) : DisposablePresenter
{
    /// <param name="DobrixColor">Of the word for a lost round.</param>
    public sealed record Settings(Colour DobrixColor);

    public delegate ScorePresenter Factory(Scoreboard board, ScoreView view);

    /// <summary>What is watched of each round; a new match has new rounds.</summary>
    private readonly List<IDisposable> _rounds = [];

    public void Initialize()
    {
        view.RoundShown += TurnHistory_ItemShown;
        disposables.Add(board.RoundsReactive.Cleared.Subscribe(_ => Forget()));
        disposables.Add(board.RoundsReactive.Counts.Subscribe(count => view.TurnHistory.ItemCount = count));
        disposables.Add(board.RoundsReactive.Added.Subscribe(added => OnNewRound(added.Item, added.Index)));
        disposables.Add(board.ReactiveCurrentRoundIndex.Subscribe(ShowCurrentRound));
        disposables.Add(board.IntermediateScoreStream.Subscribe(_ => Refresh(board.CurrentRoundIndex)));
        disposables.Add(model.StateReactive.Subscribe(state =>
        {
            if (state == GameModelState.EndRound && model.GetActivePlayer().Scoreboard == board)
                view.TotalScoreAnimator.PlayAnimation();
        }));
    }

    public override void Dispose()
    {
        Forget();
        base.Dispose();
    }

    private void OnNewRound(Round round, int index) => _rounds.Add(Observable.Merge(
            round.ScoreReactive.AsUnitObservable(),
            round.AdditionalRollReactive.AsUnitObservable(),
            round.DoublePointsReactive.AsUnitObservable(),
            round.DobrixReactive.AsUnitObservable(),
            round.UnDobrixReactive.AsUnitObservable(),
            round.IsActiveReactive.AsUnitObservable())
        .Subscribe(_ => Refresh(index)));

    private void Forget()
    {
        foreach (var round in _rounds)
            round.Dispose();
        _rounds.Clear();
    }

    private void ShowCurrentRound(int index)
    {
        view.TurnHistory.UpdateItems();
        view.TurnHistory.EnsureItemVisible(index);
    }

    private void Refresh(int index)
    {
        view.TurnHistory.UpdateItemAt(index);
        view.SetGameScore(board.GetTotalScore());
    }

    private void TurnHistory_ItemShown(TurnHistoryItemView item, int index)
    {
        var round = board.Rounds[index];
        // The row has shown another round; nothing of that may be seen to fade.
        if (item.IsCurrent != round.IsActive)
            item.ResetView();
        item.AdditionalRoll = round.AdditionalRoll;
        item.DoublePoints = round.DoublePoints;
        item.UnDobrix = round.UnDobrix;
        item.IsWord = round is { Dobrix: true, Score: >= 0 };
        var isPenalty = round is { Dobrix: true, Score: < 0 };
        item.Reason = isPenalty ? $"{ScoreboardExtensions.LostRoundsForPenalty}x {ScriptLocalization.game.dobrix}" : "";
        if (!round.Dobrix)
            item.Outcome.Number(board.GetScoreForRound(index));
        else
            item.Outcome.Text = $"<{settings.DobrixColor}>{(isPenalty ? round.Score : $" {ScriptLocalization.game.dobrix}")}";
        item.TurnNumber.Number(round.Number);
        item.IsAhead = index >= board.CurrentRoundIndex && !round.IsActive && !round.Dobrix && round.Score == 0;
        item.IsCurrent = round.IsActive;
    }
}
