using System.Text.Json.Serialization;
using GameLogic;

namespace Server.Settings;

/// <summary>How matches run, whatever is at stake.</summary>
public sealed record MatchSettings(
    MatchSettings.Mode Duel,
    MatchSettings.Mode Risk,
    MatchSettings.Mode Tournament,
    MatchSettings.ExperienceShare XpShare,
    MatchSettings.TurnRules Rules,
    MatchSettings.Times Seconds)
{
    /// <summary>Seconds from the moment at which all are there.</summary>
    private const int WayToTable = 6;

    /// <param name="MaxRounds">Turns of each player.</param>
    /// <param name="ActionTimeout">Seconds for one action; 0 for no limit.</param>
    /// <param name="PowerDice">Power dice are allowed, unless the room itself says otherwise.</param>
    public sealed record Mode(
        int MaxRounds,
        [property: JsonPropertyName("action_timeout")] int ActionTimeout,
        [property: JsonPropertyName("C2")] bool PowerDice = true);

    /// <summary>Experience as a share of the bet.</summary>
    public sealed record ExperienceShare(double DuelWin, double DuelLoss, double RiskWin, double RiskLoss);

    /// <summary>Players read these numbers in the rules, and their game goes by them: no other ones are taken.</summary>
    public sealed record TurnRules(int BankFrom, int Penalty);

    /// <param name="Overtime">Given beyond every time limit, for the way to the server and back.</param>
    /// <param name="Opening">Given beyond the first limit of a match, while the table is being laid.</param>
    /// <param name="ShortestMatch">No match ends sooner: the players are still on their way to the table.</param>
    /// <param name="SinglePlayerStart">From entering a one-player room to the start.</param>
    /// <param name="Ready">How long players who are all there may take until the match begins.</param>
    /// <param name="SeatKept">How long a player who drops out of a match may stay away.</param>
    /// <param name="SeatKeptBefore">The same while the match has not begun.</param>
    /// <param name="SeatKeptForFriend">The same in a room to which a friend is invited.</param>
    public sealed record Times(
        double Overtime,
        double Opening,
        double ShortestMatch,
        double SinglePlayerStart,
        double Ready,
        double SeatKept,
        double SeatKeptBefore,
        double SeatKeptForFriend);

    internal void Check(SettingsCheck check)
    {
        foreach (var (key, mode) in ((string, Mode)[])[("duel", Duel), ("risk", Risk), ("tournament", Tournament)])
        {
            check.That(mode.MaxRounds is > 0 and <= 100, $"{key}.maxRounds", "must be from 1 to 100");
            check.That(mode.ActionTimeout > 10 || (mode.ActionTimeout == 0 && key == "risk"), $"{key}.action_timeout", "must be above 10, since a lost roll is accepted after 9 s; only risk may have 0, for no limit");
        }

        check.That(XpShare is { DuelWin: >= 0, DuelLoss: >= 0, RiskWin: >= 0, RiskLoss: >= 0 }, "xpShare", "must have nothing below 0");
        check.That(Rules.BankFrom == Scoring.BankFrom, "rules.bankFrom", $"must be {Scoring.BankFrom}, as in the players' game");
        check.That(Rules.Penalty == Scoring.Penalty, "rules.penalty", $"must be {Scoring.Penalty}, as in the players' game");
        check.That(Seconds.Ready >= WayToTable, "seconds.ready", $"must be at least {WayToTable}: players take so long to the table, and none would reach it");
        check.Seconds(
            "seconds",
            ("overtime", Seconds.Overtime),
            ("opening", Seconds.Opening),
            ("shortestMatch", Seconds.ShortestMatch),
            ("singlePlayerStart", Seconds.SinglePlayerStart),
            ("ready", Seconds.Ready),
            ("seatKept", Seconds.SeatKept),
            ("seatKeptBefore", Seconds.SeatKeptBefore),
            ("seatKeptForFriend", Seconds.SeatKeptForFriend));
    }
}
