namespace Kit;

/// <summary>
/// Names of the pictures that come with the game. Whoever shows one asks for it by these, and a test asks for each of
/// them, so that a missing picture fails there and not before a player.
/// </summary>
public static class Art
{
    public const string Logo = "logo";

    public static class Avatars
    {
        public const string Nobody = "avatars/avatar-nobody";
    }

    /// <summary>The evening harbour: the bay with what may move in it, and the coast on either side.</summary>
    public static class Harbour
    {
        public const string Bay = "backgrounds/bg-harbour/rest";
        public const string Boat = "backgrounds/bg-harbour/boat";
        public const string Lanterns = "backgrounds/bg-harbour/lanterns";
        public const string West = "backgrounds/harbour-west";
        public const string East = "backgrounds/harbour-east";
    }

    public static class Icons
    {
        public const string Check = "icons/check";
        public const string Chips = "icons/chips";
        public const string Close = "icons/close";
        public const string Gold = "icons/gold";
        public const string Plus = "icons/plus";
        public const string PowerDie = "icons/power-die";
        public const string Shop = "icons/shop";
        public const string Timer = "icons/timer";
        public const string Trophy = "icons/trophy";
    }

    /// <summary>Signs of message boxes.</summary>
    public static class Messages
    {
        public const string NoConnection = "messages/no-connection";
        public const string Update = "messages/update";
        public const string Warning = "messages/warning";
    }

    public static class SignIn
    {
        public const string Apple = "sign-in/apple";
        public const string Facebook = "sign-in/fb";
        public const string GooglePlayGames = "sign-in/gpgs";
        public const string Vk = "sign-in/vk";
    }
}
