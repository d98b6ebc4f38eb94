namespace Components.Common;

/// <summary>One rung of the ladder.</summary>
public sealed class League
{
    public string Name { get; init; } = "";
    public int Id { get; init; }

    /// <summary>Stars needed to pass through it.</summary>
    public int TotalStars { get; init; }
    public IReadOnlyList<Reward> Rewards { get; init; } = [];

    /// <summary>Added to those of a duel's table; how, <see cref="WinType"/> says.</summary>
    public int StarsOnWin { get; init; }
    public int StarsOnLose { get; init; }
    public string WinType { get; init; } = "";
    public string LoseType { get; init; } = "";
}
