namespace Server.Settings;

/// <summary>The players run by the server: how well they play, whom they meet and how fast they move.</summary>
public sealed record OpponentSettings(
    IReadOnlyDictionary<string, OpponentSettings.Strength> Strengths,
    OpponentSettings.MarkRules Mark,
    OpponentSettings.Pace Seconds,
    OpponentSettings.CompanyRules Company,
    IReadOnlyList<string> Names)
{
    public const string Easy = "easy";
    public const string Normal = "normal";
    public const string Hard = "hard";

    /// <param name="Pick">"best" sets the best-scoring dice aside, "sparing" keeps dice for the next roll.</param>
    /// <param name="Bank">From how many points to bank, by the dice that would be left to roll: one to six.</param>
    /// <param name="Slip">Chance of doing the opposite where banking is possible.</param>
    /// <param name="LastTurn">Plays the last turn by what is needed to win.</param>
    /// <param name="AnswersPowerDie">Chance that a power die of the other player is answered with one.</param>
    public sealed record Strength(string Pick, IReadOnlyList<int> Bank, double Slip, bool LastTurn, double AnswersPowerDie);

    /// <param name="AtLeastFromBet">At these bets and above, the mark counts as at least so much.</param>
    public sealed record MarkRules(int Start, int Win, int Loss, IReadOnlyDictionary<int, int> AtLeastFromBet);

    public sealed record Pace(
        double Opening,
        double BeforeRoll,
        double AfterRoll,
        double BetweenDice,
        double BeforeGoingOn,
        double BeforeLoss);

    /// <summary>When a player run by the server joins a lonely one, agrees to a rematch, and goes.</summary>
    /// <param name="JoinsAfter">On the game's own server. One that is started by hand has an option for it.</param>
    public sealed record CompanyRules(double JoinsAfter, double JoinsPracticeAfter, double RematchAfter, double LeavesAfter);

    internal void Check(SettingsCheck check)
    {
        check.Names("strengths", Strengths.Keys, [Easy, Normal, Hard]);
        foreach (var (name, strength) in Strengths)
        {
            check.That(strength.Bank.Count == 6, $"strengths.{name}.bank", "needs six numbers");
            check.That(strength.Pick is "best" or "sparing", $"strengths.{name}.pick", "is neither \"best\" nor \"sparing\"");
        }

        check.Seconds(
            "seconds",
            ("opening", Seconds.Opening),
            ("beforeRoll", Seconds.BeforeRoll),
            ("afterRoll", Seconds.AfterRoll),
            ("betweenDice", Seconds.BetweenDice),
            ("beforeGoingOn", Seconds.BeforeGoingOn),
            ("beforeLoss", Seconds.BeforeLoss));
        check.Seconds(
            "company",
            ("joinsAfter", Company.JoinsAfter),
            ("joinsPracticeAfter", Company.JoinsPracticeAfter),
            ("rematchAfter", Company.RematchAfter),
            ("leavesAfter", Company.LeavesAfter));
        check.That(Names.Count > 0, "names", "must not be empty");
    }
}
