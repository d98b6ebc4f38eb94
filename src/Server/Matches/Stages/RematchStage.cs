using Protocol;

namespace Server.Matches.Stages;

/// <summary>The match is over: everybody learns his result, and may ask for another match at the same table.</summary>
/// <param name="results">The message that each player is shown.</param>
/// <param name="lastStarter">The actor number of the player who began the last match.</param>
/// <param name="patience">How long to wait before the results are shown; none when it is not above zero.</param>
internal sealed class RematchStage(
    Referee referee,
    IReadOnlyDictionary<Player, Table> results,
    int lastStarter,
    TimeSpan patience) : Stage(referee)
{
    private bool _isShown;
    private IDisposable? _farewell;

    public override void Enter()
    {
        if (patience > TimeSpan.Zero)
            After(patience, ShowAll);
        else
            ShowAll();
    }

    public override void Returned(Player player, bool isNew)
    {
        if (_isShown)
            Show(player);
        TryStart();
    }

    public override void ReadyChanged(Player player)
    {
        if (!player.Seat.IsReady)
            return;
        _farewell?.Dispose();
        if (Players.Any(other => other.IsComputer))
            After(Office.Settings.Opponents.Company.RematchAfter, Agree);
        else
            TryStart();
    }

    private void Agree()
    {
        Opening.AgreeComputers(Players);
        TryStart();
    }

    private void TryStart()
    {
        if (Contest.Players > 1)
            Opening.TryStart(Referee, lastStarter);
    }

    private void ShowAll()
    {
        _isShown = true;
        foreach (var player in Players)
            Show(player);
        if (Players.FirstOrDefault(player => player.IsComputer) is { } computer)
            _farewell = After(Office.Settings.Opponents.Company.LeavesAfter, () => Referee.Remove(computer));
    }

    private void Show(Player player)
    {
        if (results.TryGetValue(player, out var result))
            player.Tell(result);
    }
}
