namespace Play.Sweeps;

public sealed class LineSweep
{
    /// <summary>
    /// One thing is pressed, and the line fails before it, soon after it, or when it is booked, so that nobody hears of it.
    /// In the end all is as if it had been pressed once.
    /// </summary>
    [Fact]
    public void Line() => Sweep.Over(one =>
    {
        var (deed, trouble, restarts) = (one.Any(Deed.All), Trouble.Any(one), one.Happens(8));
        var later = one.Any<double?>([-6, -0.5, 0, 0.03, 0.1, 0.4, 1.2, 3, null, null, null]);
        one.Name = $"{deed}: {trouble}, {(later == null ? "when it is booked" : $"{later} s later")}{(restarts ? "; the server dies" : "")}";
        using var attempt = new Attempt(one, deed);
        var (world, player, id, over) = (attempt.World, attempt.Player, attempt.Player.Id, 0.0);
        if (later is { } seconds)
            Strikes(Math.Max(0, seconds));
        else
            world.Server.Accounts.Changed += account =>
            {
                if (account.Id != id || over > 0)
                    return;
                player.Line.IsSilent = true;
                Strikes(0);
            };
        attempt.Passes(Math.Max(0, -later ?? 0));
        attempt.Presses();
        do
            attempt.Passes(60);
        while (world.Now < over + 30);
        if (over > 0)
            attempt.DoesAgain();
        attempt.Ends(isDone: true);

        void Strikes(double seconds)
        {
            over = trouble.Strikes(player, seconds);
            // Nobody sees what is booked and given back in one moment.
            if (restarts)
                world.Later(seconds + 0.05, () => world.RestartsServer());
        }
    }, usual: 2);
}
