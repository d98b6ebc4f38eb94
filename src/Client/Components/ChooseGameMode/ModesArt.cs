namespace Kit;

public static partial class Art
{
    /// <summary>Views of the places where each kind of match is played.</summary>
    public static class Modes
    {
        public const string Risk = "tables/risk_4";
        public const string Duel = "tables/duel_5";
        public const string Tournament = "tables/duel_8";
    }
}
