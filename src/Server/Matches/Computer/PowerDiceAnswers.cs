using Server.Matches.Play;

namespace Server.Matches.Computer;

/// <summary>The power dice that a player run by the server may use: one for each of the other player's, each kind once.</summary>
internal sealed class PowerDiceAnswers
{
    private int _rights;
    private RoundMarks _used;

    public void Grant() => _rights++;

    public bool Allow(RoundMarks die) => _rights > 0 && !_used.HasFlag(die);

    public void Use(RoundMarks die)
    {
        _rights--;
        _used |= die;
    }
}
