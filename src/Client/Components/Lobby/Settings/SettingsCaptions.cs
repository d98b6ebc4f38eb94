namespace Kit;

public static partial class Captions
{
    public static class Settings
    {
        public const string Title = "ui/settings/title";
        public const string Music = "ui/settings/music";
        public const string Sounds = "ui/settings/sounds";
        public const string LogIn = "login";
        public const string LogOut = "logout";
        public const string Rules = "ui/settings/rules";
        public const string Language = "ui/settings/language";
        public const string Tutorial = "ui/settings/tutorial";
        public const string Terms = "ui/settings/terms";
        public const string Privacy = "ui/settings/privacy";
        public const string DeleteAccount = "ui/settings/delete_account";

        /// <summary>The id.</summary>
        public const string PlayerId = "settings/player_id";

        /// <summary>The version.</summary>
        public const string Version = "settings/version";
    }
}
