namespace Rules;

/// <summary>The stars of the league that a duel brings or costs: promised at the table, and paid after the match.</summary>
public static class LeagueStars
{
    /// <summary>The rule under which a league's stars count only when the game before was lost too.</summary>
    public const string OnlyAfterLoss = "loss_type1";

    /// <param name="table">Those of the table.</param>
    /// <param name="league">Those of the league in which the player stands.</param>
    /// <param name="rule">When the league's count; empty for always.</param>
    /// <param name="hasPerk">He has a right to one more for each win.</param>
    public static int Of(int table, int league, string rule, bool lastGameIsLost, bool hasPerk = false) =>
        table + (rule == OnlyAfterLoss && !lastGameIsLost ? 0 : league) + (hasPerk ? 1 : 0);
}
