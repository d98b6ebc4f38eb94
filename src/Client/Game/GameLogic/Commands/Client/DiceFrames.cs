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

    /// <summary>Frames nothing where no die scores.</summary>
    public static void FrameBestPick(this IGameModel model, GenActions actions)
    {
        var options = actions.GenerateActions(new Roll(model.CurrentRoll));
        if (options.Count > 0)
            model.FrameDice(GenActions.MaxAction(options).Combination.GetIndicesOf(model.CurrentRoll));
    }
}
