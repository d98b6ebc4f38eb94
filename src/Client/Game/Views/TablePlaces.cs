namespace GameUI;

/// <summary>Rooms on the table for what tells of the players and of how the match stands.</summary>
/// <param name="PlayerPanels">964 x 188: both players, and the prize between them.</param>
/// <param name="LocalScores">172 x 706, left of the desk.</param>
/// <param name="OpponentScores">172 x 706, right of the desk; alone at the table, what stands in place of the opponent's scores.</param>
/// <param name="ChestProgress">168 x 186, left of the dice.</param>
/// <param name="Clock">122 x 52, on a corner of the roll button.</param>
/// <param name="OpponentsClock">As large, on a corner of the plate that says whose turn it is.</param>
public sealed record TablePlaces(Node PlayerPanels, Node LocalScores, Node OpponentScores, Node ChestProgress, Node Clock, Node OpponentsClock)
{
    private const float TotalBelowTop = 56;

    /// <summary>Where a player's points go: the total at the head of his column.</summary>
    public Vector2 TotalOf(bool local)
    {
        var column = local ? LocalScores : OpponentScores;
        return column.ToWorld(new Vector2(column.Rect.Middle.X, column.Rect.Max.Y - TotalBelowTop));
    }
}
