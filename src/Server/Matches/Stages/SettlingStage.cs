using Protocol;

namespace Server.Matches.Stages;

/// <summary>
/// The match is decided, and the result is written down before anybody hears of it. While the disk takes nothing that is
/// tried again, less and less often, also when the players have gone: nobody loses what he has won.
/// </summary>
/// <param name="settle">Books the result and tells what each player is shown.</param>
/// <param name="settled">Follows, if somebody is still there.</param>
internal sealed class SettlingStage(
    Referee referee, Func<IReadOnlyDictionary<Player, Table>> settle, Action<IReadOnlyDictionary<Player, Table>> settled) : Stage(referee)
{
    private static readonly TimeSpan _first = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan _longest = TimeSpan.FromDays(1);

    /// <summary>For so long the players wait for their result.</summary>
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(20);

    private bool _isOver;

    public override void Enter()
    {
        IReadOnlyDictionary<Player, Table> results;
        try
        {
            results = settle();
        }
        catch (Exception)
        {
            // Whoever caused the end shall not suffer for it. What is wrong is reported when it is still so the next time.
            After(_patience, SendHome);
            TryAgain(_first);
            return;
        }

        settled(results);
    }

    public override void Leave()
    {
        base.Leave();
        _isOver = true;
    }

    private void TryAgain(TimeSpan pause) => Office.Timers.After(pause, () =>
    {
        var isSettled = false;
        try
        {
            var results = settle();
            isSettled = true;
            if (!_isOver)
                settled(results);
        }
        finally
        {
            if (!isSettled && pause < _longest)
                TryAgain(pause * 2);
        }
    });

    private void SendHome()
    {
        foreach (var player in Players.ToArray())
            Referee.Remove(player);
    }
}
