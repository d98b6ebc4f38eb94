namespace Kit;

public static partial class Art
{
    /// <summary>What lies and stands on the games table.</summary>
    public static class Table
    {
        public const string DoublePoints = "icons/double-points";
        public const string ExtraRoll = "icons/extra-roll";
        public const string SaveRoll = "icons/save-roll";
        public const string Lantern = "decor/lantern";
        public const string Chips = "shop/chips-1";
        public const string Hourglass = "icons/hourglass";
        public const string Duel = "icons/friends";
        public const string Risk = Icons.PowerDie;
        public const string Tournament = Icons.Trophy;
    }
}
