namespace GameLogic;

public interface ITournamentLeaderboard
{
    IReadOnlyList<ITournamentLeaderboardItem> Items { get; }
}

/// <summary>The standings beside the table of a tournament match.</summary>
public sealed class TournamentLeaderboard : ITournamentLeaderboard
{
    private readonly LiveList<ITournamentLeaderboardItem> _items = new();

    public IReadOnlyList<ITournamentLeaderboardItem> Items => _items;
    public LiveList<ITournamentLeaderboardItem> ReactiveItems => _items;
}

public interface ITournamentLeaderboardItem
{
    int Place { get; }

    /// <summary>Address of the picture; empty for none.</summary>
    string Avatar { get; }
    int Score { get; }
    bool IsLocal { get; }
}

public sealed record TournamentLeaderboardItem(int Place, string Avatar, int Score, bool IsLocal) : ITournamentLeaderboardItem;
