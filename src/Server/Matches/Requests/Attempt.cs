using Protocol;
using Server.Matches.Play;
using Server.Settings;

namespace Server.Matches.Requests;

/// <summary>
/// The steps of one message, tried on the turn as it stands. The match takes the outcome over only when all of them
/// were accepted.
/// </summary>
internal sealed class Attempt(MatchState match, MatchSettings.TurnRules rules, bool powerDiceAllowed, Func<int> powerDice, IChance dice)
{
    public Turn Turn { get; set; } = match.Turn;

    public MatchSettings.TurnRules Rules { get; } = rules;

    public bool PowerDiceAllowed { get; } = powerDiceAllowed;

    /// <summary>Power dice that the player still has, without those of this attempt.</summary>
    public int PowerDiceLeft => powerDice() - PowerDiceSpent;

    public int PowerDiceSpent { get; set; }

    /// <summary>Moves of single dice, which only the others need to hear of.</summary>
    public List<Table> Picks { get; } = [];

    /// <summary>What everybody is told, in this order.</summary>
    public List<Table> Events { get; } = [];

    /// <summary>The desk row that was filled and the number of its dice, or null.</summary>
    public (int Row, int Dice)? Booked { get; set; }

    /// <summary>How the turn ended, or null while it goes on.</summary>
    public string? EndedWith { get; set; }

    /// <summary>True when nothing may follow: after a roll, a wish for another one would be a second chance.</summary>
    public bool IsComplete { get; private set; }

    public int Mover => match.Active;

    public bool HasUsed(RoundMarks powerDie) => Turn.Marks.HasFlag(powerDie) || match.CardOf(Mover).HasUsed(powerDie);

    public void Roll()
    {
        var roll = new int[Turn.DiceToRoll];
        for (var i = 0; i < roll.Length; i++)
            roll[i] = dice.Next(6) + 1;
        var isLost = GameLogic.Scoring.IsDobrix(roll);
        Turn = Turn with
        {
            State = isLost ? TurnState.Dobrix : TurnState.Pick,
            Roll = roll,
            SetAside = 0,
            Rows = roll.Length == Turn.AllDice ? [] : Turn.Rows,
        };
        Events.Add(GameEvents.Roll(roll, isLost));
        IsComplete = true;
    }

    public void End(string token)
    {
        Turn = Turn with { State = TurnState.Over };
        EndedWith = token;
        IsComplete = true;
    }

    /// <summary>Sets a die aside or puts it back; nothing happens when it lies there already.</summary>
    public void Move(int index, bool aside)
    {
        if (Turn.IsSetAside(index) == aside)
            return;
        Turn = Turn with { SetAside = Turn.SetAside ^ 1 << index };
        Picks.Add(GameEvents.Pick(Mover, index, Turn.Roll[index], aside));
    }
}
