using GameLogic;
using Server.Matches.Play;
using Server.Settings;

namespace Server.Matches.Computer;

/// <summary>Decides what a player run by the server does. It sees what he sees, and its strength is a setting.</summary>
internal sealed class Tactics(OpponentSettings.Strength strength, int bankFrom, GenActions actions, IChance chance)
{
    private const int LateRound = 6;
    private const int SafeLead = 300;

    public Move Decide(TableView table, PowerDiceAnswers powerDice) => table.State switch
    {
        TurnState.StartRound => new Move(MoveKind.Roll, []),
        TurnState.Dobrix => new Move(IsWorthSaving(table, powerDice) ? MoveKind.CancelLoss : MoveKind.AcceptLoss, []),
        TurnState.UnDobrix => new Move(table.Points >= bankFrom ? MoveKind.Bank : MoveKind.Roll, []),
        _ => GoOn(table, powerDice),
    };

    private static bool IsWorthSaving(TableView table, PowerDiceAnswers powerDice) =>
        powerDice.Allow(RoundMarks.UnDobrix) && table.Points >= Threshold(table, early: 500, late: 250);

    private static int Threshold(TableView table, int early, int late) => table.Round >= LateRound ? late : early;

    private Move GoOn(TableView table, PowerDiceAnswers powerDice)
    {
        var best = GenActions.MaxAction(actions.GenerateActions(table.Roll));
        var points = table.Points + best.ScoreToAdd;
        var wantsToBank = WantsToBank(table, points, best.DiceToRoll);

        if (points >= bankFrom && best.DiceToRoll <= 2 && !(IsDecisive(table) && wantsToBank)
            && points >= Threshold(table, early: 600, late: 300) && powerDice.Allow(RoundMarks.AdditionalRoll))
            return new Move(MoveKind.AdditionalRoll, best.Combination);
        if (powerDice.Allow(RoundMarks.Double) && IsWorthDoubling(table, points, wantsToBank))
            return new Move(MoveKind.DoublePoints, best.Combination);
        return wantsToBank
            ? new Move(MoveKind.Bank, best.Combination)
            : new Move(MoveKind.Roll, strength.Pick == "sparing" ? Spare(table.Roll, best) : best.Combination);
    }

    private bool WantsToBank(TableView table, int points, int diceLeft)
    {
        if (points < bankFrom)
            return false;
        if (IsDecisive(table))
        {
            var lead = table.Lead + points;
            if (table.IsSecond)
                return lead > 0;
            if (table.Lead < 0 && lead < SafeLead)
                return false;
        }

        return points >= strength.Bank[diceLeft - 1] != Slips();
    }

    /// <summary>The last turn, in which only the result counts.</summary>
    private bool IsDecisive(TableView table) => strength.LastTurn && table.IsLastTurn;

    private bool IsWorthDoubling(TableView table, int points, bool wantsToBank)
    {
        if (IsDecisive(table) && table.Lead + points <= 0 && table.Lead + (points * 2) > 0 && points * 2 >= bankFrom)
            return true;
        return wantsToBank
            && (points >= Threshold(table, early: 1000, late: 700) || (IsDecisive(table) && table.Lead <= 0));
    }

    private bool Slips() => strength.Slip > 0 && chance.Next(1000) < strength.Slip * 1000;

    /// <summary>Keeps dice for the next roll: sets of three or more, else one single die, unless all dice score.</summary>
    private static Roll Spare(Roll roll, DobrixAction best)
    {
        if (best.Combination.Count == roll.Count)
            return best.Combination;
        Roll sets = new(roll.GroupBy(value => value).Where(group => group.Count() >= 3).SelectMany(group => group).Order());
        return sets.Count > 0 ? sets : roll.Contains(1) ? [1] : [5];
    }
}
