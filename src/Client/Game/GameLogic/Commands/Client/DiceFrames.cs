using GameLogic.Settings;

namespace GameLogic.Commands;

/// <summary>The frames around the dice that are worth picking.</summary>
internal static class DiceFrames
{
    /// <param name="indices">In the roll; all other dice lose their frames.</param>
    public static void FrameDice(this IGameModel model, IReadOnlyCollection<int> indices)
    {
        foreach (var (index, die) in model.CurrentRoll.Index())
            die.IsFramed = indices.Contains(index);
    }

    /// <summary>What is wrong with a pick of which not every die scores.</summary>
    public static GameMessage GetFaultOfPick(this IGameModel model) =>
        model.CurrentRoll.Any(die => die is { IsFramed: true, IsUsed: false }) && model.CurrentRoll.All(die => die.IsFramed || !die.IsUsed)
            ? GameMessage.IncompleteChoice
            : GameMessage.WrongDiceChoice;

    /// <summary>What to do before anything else can happen. Whoever has the points to bank needn't hear how many it takes.</summary>
    public static GameMessage GetCallToPick(this IGameModel model, GameRules rules) =>
        model.GetLocalPlayer().Scoreboard.GetScoreForCurrentRound() < rules.MinimalCollectScore ? GameMessage.SelectDice : GameMessage.PickDice;

    /// <summary>Frames nothing where no die scores.</summary>
    public static void FrameBestPick(this IGameModel model, GenActions actions)
    {
        var options = actions.GenerateActions(new Roll(model.CurrentRoll));
        if (options.Count > 0)
            model.FrameDice(GenActions.MaxAction(options).Combination.GetIndicesOf(model.CurrentRoll));
    }
}
