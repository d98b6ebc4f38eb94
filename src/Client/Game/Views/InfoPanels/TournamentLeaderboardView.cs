namespace GameUI;

/// <summary>The standings of the tournament, beside the desk.</summary>
public sealed class TournamentLeaderboardView
{
    /// <param name="node">172 x 706.</param>
    public TournamentLeaderboardView(Node node)
    {
        node.Panel(MatchPlates.TournamentColumn);
        Header = node.Child("Header").Place(10, 10, 152, 40).Label("", MatchPlates.StandingsTitle);
        Header.UpperCase = true;
        Leaderboard = node.Child("Places").Place(5, 56, 162, 642).List(76, 8,
            row => row.Centre(156, 76).Add(new LadderPlayerItemView()),
            (item, index) => PlaceShown?.Invoke(item, index), new Sides(0, 0, 4, 0));
    }

    public Label Header { get; }
    public StaticItemSizeScrollLayout Leaderboard { get; }

    /// <summary>A row has to show the player of this number, counted from 0.</summary>
    public event Action<LadderPlayerItemView, int>? PlaceShown;
}
