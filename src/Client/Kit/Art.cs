namespace Kit;

/// <summary>
/// Names of the pictures that come with the game. Whoever shows one asks for it by these, and a test asks for each of
/// them, so that a missing picture fails there and not before a player.
/// </summary>
public static partial class Art
{
    public const string Logo = "logo";

    public static class Avatars
    {
        public const string Nobody = "avatars/avatar-nobody";

        public static readonly IReadOnlyList<string> All = [.. new[] { "bear", "cat", "fox", "frog", "owl", "rabbit", "sheep", "walrus" }.Select(name => "avatars/avatar-" + name)];
    }

    public static class Icons
    {
        public const string Advert = "icons/watch-ad";
        public const string Back = "icons/back";
        public const string Check = "icons/check";
        public const string Chips = "icons/chips";
        public const string Close = "icons/close";

        /// <summary>Worn by the VIP club, and for a moment by whoever has won.</summary>
        public const string Crown = "icons/vip-crown";
        public const string Die = "icons/die";
        public const string Gift = "icons/gift";
        public const string Gold = "icons/gold";
        public const string Hand = "icons/hand";
        public const string Leaderboard = "icons/leaderboard";
        public const string LeagueStar = "icons/league-star";
        public const string Music = "icons/music";
        public const string Padlock = "icons/padlock";
        public const string Plus = "icons/plus";
        public const string PowerDie = "icons/power-die";
        public const string Refresh = "icons/refresh";

        /// <summary>The letters lack it, so it stands in texts as a picture.</summary>
        public const string Rouble = "icons/rouble";
        public const string Settings = "icons/settings";
        public const string Shop = "icons/shop";
        public const string Sound = "icons/sound";
        public const string Timer = "icons/timer";
        public const string Trophy = "icons/trophy";
    }

    /// <summary>The rungs of the ladder, the lowest first: the frame that a player wears there, and its badge.</summary>
    public static class Leagues
    {
        public static readonly IReadOnlyList<string> All = ["pebble", "copper", "silver", "gold", "coral", "sapphire", "amethyst", "legend"];

        /// <param name="league">Place in <see cref="All"/>.</param>
        public static string Frame(int league) => $"leagues/frame-{league + 1}-{All[Math.Clamp(league, 0, All.Count - 1)]}";
        public static string Badge(int league) => $"leagues/league-{league + 1}-{All[Math.Clamp(league, 0, All.Count - 1)]}";
    }

    /// <summary>Dice cups, in the order of their numbers; each is drawn in two parts.</summary>
    public static class Cups
    {
        public static readonly IReadOnlyList<string> All = ["leather", "rope", "oak", "enamel", "diver", "velvet", "octopus", "royal"];

        public static string Back(string cup) => $"cups/cup-{cup}-back";
        public static string Front(string cup) => $"cups/cup-{cup}-front";
    }
}
