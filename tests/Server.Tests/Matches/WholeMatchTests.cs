using Protocol;
using Server.Matches;

namespace Server.Tests.Matches;

/// <summary>
/// Whole matches between restless players. After every message both must believe what the server believes, and the
/// accounts change by the stake and the prize, once.
/// </summary>
public sealed class WholeMatchTests
{
    [Fact]
    public void Hundreds_of_matches_from_their_seeds()
    {
        for (var seed = 0; seed < 300; seed++)
            Play(seed);
    }

    /// <param name="away">Seconds: less than a time limit, or more.</param>
    [Theory]
    [InlineData(Loss.OfRequest, 2)]
    [InlineData(Loss.OfRequest, 45)]
    [InlineData(Loss.OfAnswer, 2)]
    [InlineData(Loss.OfAnswer, 45)]
    [InlineData(Loss.OfTheOther, 2)]
    [InlineData(Loss.OfTheOther, 45)]
    [InlineData(Loss.OfBoth, 2)]
    [InlineData(Loss.OfBoth, 45)]
    public void A_match_survives_a_lost_connection_at_every_step(Loss loss, double away)
    {
        // Each step of the first turns, then on to the last ones.
        for (var step = 0; step < 250; step += step < 60 ? 1 : 5)
            Play(seed: step / 20, (step, loss, away));
    }

    private static void Play(int seed, (int Step, Loss Kind, double Away)? loss = null)
    {
        var room = TestRoom.Duel(new SeededChance(seed));
        ScriptedPlayer[] players = [new(room, 1, seed * 2), new(room, 2, (seed * 2) + 1)];
        var steps = 0;
        foreach (var (player, other) in players.Zip(players.Reverse()))
        {
            player.Sending = send =>
            {
                if (steps++ == loss?.Step)
                    Lose(room, player.Seat, other.Seat, loss.Value.Kind, loss.Value.Away, send);
                else
                    send();
                Array.ForEach(players, one => one.Check());
            };
            player.Seat.CallReady();
        }

        while (players.Any(player => player.Mirror.Result is null))
        {
            Assert.True(room.Timers.RunNext(), $"The match of seed {seed} stands still.");
            Array.ForEach(players, player => player.Check());
        }

        var results = players.Select(player => player.Mirror.Result!).ToList();
        Assert.Equal(results[0].Get<int[]>(1), results[1].Get<int[]>(1));
        Assert.Single(results, result => result.Get<bool>(3));
        Assert.Equal(0, room.Accounts.StillOpen);
        Assert.Single(room.Accounts.Opened);
        foreach (var (player, result) in players.Zip(results))
        {
            Assert.Equal(result.Get<bool>(3) ? 190 : 0, result.Get<int>(4));
            Assert.Equal(TestAccounts.Chips - 100 + result.Get<int>(4), room.Accounts.Read(player.Seat.AccountId).Chips);
            Assert.Empty(player.Refusals);
        }
    }

    private static void Lose(TestRoom room, TestSeat mover, TestSeat other, Loss kind, double away, Action send)
    {
        if (kind == Loss.OfAnswer)
        {
            mover.IsDeaf = true;
            send();
            mover.IsDeaf = false;
        }

        TestSeat[] lost = kind switch { Loss.OfTheOther => [other], Loss.OfBoth => [mover, other], _ => [mover] };
        foreach (var seat in lost)
        {
            seat.Drop();
            room.Timers.After(TimeSpan.FromSeconds(away), () => seat.Return());
        }

        if (kind == Loss.OfTheOther)
            send();
    }

    public enum Loss
    {
        OfRequest,
        OfAnswer,
        OfTheOther,
        OfBoth,
    }
}
