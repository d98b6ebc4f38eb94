using Core;
using Engine;

namespace Playing;

/// <summary>Where test players live: their time, and the way to their server.</summary>
public abstract class Surroundings
{
    private readonly List<TestPlayer> _players = [];

    public int Seed { get; init; } = 7;

    /// <summary>Seconds since it all began.</summary>
    public abstract double Now { get; }

    public abstract DateTimeOffset Today { get; }

    /// <summary>What needs further frames but no time between them gets them at once, as in a window on a quick machine.</summary>
    public bool IsQuick { get; init; }

    protected IReadOnlyList<TestPlayer> Players => _players;

    public abstract ClientOptions OptionsFor(GameLoop game);

    public abstract void Passes(double seconds);

    /// <summary>One frame for everybody.</summary>
    public abstract void Frame();

    internal void Enter(TestPlayer player) => _players.Add(player);
    internal void Leave(TestPlayer player) => _players.Remove(player);

    protected void MovePlayers(double step)
    {
        foreach (var player in _players.ToArray())
        {
            player.Game.Frame(step);
            for (var more = IsQuick ? 20 : 0; more > 0 && player.Game.IsUrgent; more--)
                player.Game.Frame(0);
        }
    }

    /// <summary>An error that a client has logged fails the test.</summary>
    protected void CheckPlayers()
    {
        foreach (var player in _players.ToArray())
            player.Check();
    }
}
