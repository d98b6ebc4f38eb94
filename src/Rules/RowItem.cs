namespace GameLogic;

/// <summary>One scored group of a desk row.</summary>
/// <param name="Roll">The group's values.</param>
/// <param name="Score">Its points; -1 for a die that scores nothing.</param>
/// <param name="CombinationStartIndex">Place in the row of its first die; -1 when no free place matches.</param>
public sealed record RowItem(Roll Roll, int Score, int CombinationStartIndex);
