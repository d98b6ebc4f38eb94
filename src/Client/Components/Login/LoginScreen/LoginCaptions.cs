namespace Kit;

public static partial class Captions
{
    public static class Login
    {
        public const string Title = "ui/login/title";
        public const string PlayWithFriends = "play with friends across";
        public const string Connecting = "connect";
        public const string Guest = "ui/login/guest";
        public const string GoOn = "ui/over/continue";
        public const string Or = "ui/login/or";
        public const string Legal = "ui/login/legal";
    }
}
