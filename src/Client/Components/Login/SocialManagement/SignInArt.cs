namespace Kit;

public static partial class Art
{
    public static class SignIn
    {
        public const string Apple = "sign-in/apple";
        public const string Facebook = "sign-in/fb";
        public const string GooglePlayGames = "sign-in/gpgs";
        public const string Vk = "sign-in/vk";
    }
}
