using Protocol;

namespace Server.Matches.Stages;

/// <summary>The seats fill; the match begins when everybody is there and ready.</summary>
internal sealed class GatheringStage(Referee referee) : Stage(referee)
{
    private IDisposable? _loneliness;
    private IDisposable? _patience;

    /// <summary>Who is alone here, and since when. Strangers who come and go don't put off his company.</summary>
    private (Player Player, TimeSpan Since)? _lonely;

    public override TimeSpan SeatKept => TimeSpan.FromSeconds(
        Contest.IsForFriend ? Office.Settings.Matches.Seconds.SeatKeptForFriend : Office.Settings.Matches.Seconds.SeatKeptBefore);

    public override void Joined(Player player)
    {
        // Whoever was ready was so for somebody else.
        foreach (var ready in Players.Where(other => other != player && other.Seat.IsReady))
            ready.Seat.SetProperties(new Table { [PlayerCustomPropertyNames.Ready] = null });
        Wait();
    }

    public override void Returned(Player player, bool isNew)
    {
        // A stranger gets no more time to be ready, or he could hold the other one here by going and coming.
        if (Contest.IsForFriend)
            EndPatience();
        Wait();
        if (Contest.Players > 1)
            TryStart();
    }

    public override void Left(Player player)
    {
        EndPatience();
        // Nobody else comes to a room for friends.
        if (Contest.IsForFriend)
            Referee.SendHome();
        KeepCompany();
    }

    public override void ReadyChanged(Player player)
    {
        Opening.AgreeComputers(Players);
        TryStart();
    }

    private void Wait()
    {
        if (Players.Count == Contest.Players)
            _patience ??= After(Office.Settings.Matches.Seconds.Ready, LoseWhoIsNotReady);
        if (Contest.Players == 1)
            After(Office.Settings.Matches.Seconds.SinglePlayerStart, TryStart);
        else
            KeepCompany();
    }

    private void EndPatience()
    {
        _patience?.Dispose();
        _patience = null;
    }

    /// <summary>Nobody is held here for ever: neither by somebody who never gets ready, nor by a match that can't be begun.</summary>
    private void LoseWhoIsNotReady()
    {
        if (Contest.IsForFriend)
        {
            Referee.SendHome();
            return;
        }

        var people = Players.Where(player => !player.IsComputer).ToList();
        var unready = people.FindAll(player => !player.Seat.IsReady);
        foreach (var player in unready.Count > 0 ? unready : people)
            Referee.Remove(player);
    }

    private void TryStart() => Opening.TryStart(Referee, lastStarter: null);

    private void KeepCompany()
    {
        _loneliness?.Dispose();
        if (Players is not [{ IsComputer: false } lonely] || Contest.IsForFriend || Office.ComputerJoinsAfter is not { } patience)
            return;
        if (_lonely?.Player != lonely)
            _lonely = (lonely, Office.Timers.Now);
        var company = Office.Settings.Opponents.Company;
        var seconds = Contest.Stake.Amount == 0 ? company.JoinsPracticeAfter : (Office.ComputerJoinsOnlyPlayerAfter() ?? patience).TotalSeconds;
        _loneliness = After(_lonely.Value.Since + TimeSpan.FromSeconds(seconds) - Office.Timers.Now, Referee.InviteComputer);
    }
}
