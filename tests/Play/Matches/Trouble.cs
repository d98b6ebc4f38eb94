using GameLogic;

namespace Play.Matches;

internal enum Loss { OfRequest, OfAnswer, OfTheOther, OfBoth }

/// <summary>Breaks connections just when somebody acts, so that what he asks or what he is told gets lost.</summary>
/// <param name="seen">What got lost so far, and in which state of the turn. What is new there happens at once.</param>
internal sealed class Trouble(MatchWorld world, int seed, HashSet<(Loss, GameModelState)> seen)
{
    private const int ActionsForOne = 12;

    /// <summary>Seconds without a way back: within a turn, and longer than one.</summary>
    private static readonly double[] _absences = [0.5, 3, 38];

    private readonly Random _random = new(seed);

    public void Around(MatchClient mover, Action act)
    {
        var loss = (Loss)_random.Next(4);
        if (mover.Model.IsLocalPlayerActive() && !mover.Model.IsRolling && world.Clients.All(client => client.Line.InRoom)
            && (seen.Add((loss, mover.Model.State)) || _random.Next(ActionsForOne) == 0))
            Lose(mover, loss, _absences[_random.Next(_absences.Length)], act);
        else
            act();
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
