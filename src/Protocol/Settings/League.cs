namespace Protocol.Settings;

/// <param name="TotalStars">Stars from its beginning to the next one's.</param>
/// <param name="Rewards">For whoever stands here when the season ends.</param>
/// <param name="WinType">The rule by which a win counts; empty for always.</param>
public sealed record League(
    string Name,
    int Id,
    int TotalStars,
    IReadOnlyList<Reward> Rewards,
    int StarsOnWin,
    int StarsOnLose,
    string WinType,
    string LoseType);
