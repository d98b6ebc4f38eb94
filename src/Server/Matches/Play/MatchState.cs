namespace Server.Matches.Play;

/// <summary>The state of one match: whose turn it is, how it stands, and what has been scored.</summary>
/// <param name="players">One or two.</param>
/// <param name="starter">The actor number of the player who begins each round.</param>
/// <param name="goal">The total that ends the match at once; 0 for none.</param>
internal sealed class MatchState(int players, int starter, int rounds, int goal, int penalty)
{
    private readonly Scorecard[] _cards = [.. Enumerable.Range(0, players).Select(_ => new Scorecard())];
    private int _turns;

    public int Starter { get; } = starter;

    /// <summary>The actor number of the player whose turn it is.</summary>
    public int Active { get; private set; } = starter;

    /// <summary>The round being played, from 1.</summary>
    public int Round => _cards[Active - 1].Rounds.Count + 1;

    public Turn Turn { get; set; } = new();

    public int Goal { get; } = goal;

    public bool IsOver =>
        Array.TrueForAll(_cards, card => card.Rounds.Count >= rounds)
        || (Goal > 0 && Array.Exists(_cards, card => card.Total >= Goal));

    /// <summary>The final or present totals, by actor number.</summary>
    public int[] Totals => Array.ConvertAll(_cards, card => card.Total);

    public Scorecard CardOf(int actor) => _cards[actor - 1];

    /// <summary>Books the turn; <see cref="PassOn"/> or the end of the match follows.</summary>
    /// <returns>The round's final score.</returns>
    public int EndTurn(string token) => CardOf(Active).Book(Turn, token, ++_turns, penalty);

    /// <summary>Begins the next turn.</summary>
    /// <returns>True when a new round begins with it.</returns>
    public bool PassOn()
    {
        Turn = new Turn();
        Active = Active % _cards.Length + 1;
        return Active == Starter;
    }

    /// <summary>Who has won a match for two: the higher total, or the one that was reached earlier.</summary>
    public int Leader =>
        _cards[0].Total != _cards[1].Total
            ? _cards[0].Total > _cards[1].Total ? 1 : 2
            : _cards[0].LastChange != _cards[1].LastChange
                ? _cards[0].LastChange < _cards[1].LastChange ? 1 : 2
                : Starter;
}
