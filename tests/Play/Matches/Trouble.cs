using GameLogic;

namespace Play.Matches;

internal enum Loss { OfRequest, OfAnswer, OfTheOther, OfBoth }

/// <summary>Breaks connections just when somebody acts, so that what he asks or what he is told gets lost.</summary>
internal sealed class Trouble(MatchWorld world, int seed)
{
    /// <summary>Seconds without a way back: within a turn, and longer than one.</summary>
    private static readonly double[] _absences = [0.5, 3, 38];

    private readonly Random _random = new(seed);

    /// <summary>What got lost so far, and in which state of the turn.</summary>
    public HashSet<(Loss, GameModelState)> Seen { get; } = [];

    /// <param name="chances">One in how many actions goes wrong.</param>
    public void Around(MatchClient mover, Action act, int chances)
    {
        if (!mover.Model.IsLocalPlayerActive() || mover.Model.IsRolling || world.Clients.Any(client => !client.Line.InRoom) || _random.Next(chances) > 0)
        {
            act();
            return;
        }
        var loss = (Loss)_random.Next(4);
        var away = _absences[_random.Next(_absences.Length)];
        Seen.Add((loss, mover.Model.State));
        Lose(mover, loss, away, act);
    }

    private void Lose(MatchClient mover, Loss loss, double away, Action act)
    {
        if (loss == Loss.OfRequest)
        {
            mover.IsCutOff = true;
            act();
            mover.LosesConnection(away);
            return;
        }
        act();
        var deaf = loss switch
        {
            Loss.OfAnswer => [mover],
            Loss.OfTheOther => world.Clients.Where(client => client != mover),
            _ => world.Clients,
        };
        foreach (var client in deaf)
            client.IsCutOff = true;
        world.ServerActs();
        foreach (var client in deaf)
            client.LosesConnection(away);
    }
}
