namespace Kit;

/// <summary>Keys of the texts that stand in the layouts of screens. Labels take them by <c>Term</c> and follow the language.</summary>
public static class Captions
{
    /// <summary>The level that opens it.</summary>
    public const string Locked = "tutorial/unlock_lvl";

    /// <summary>A score.</summary>
    public const string Points = "select_game/some pts.";
    public const string Duplicate = "dublicate";
    public const string Collected = "collected";

    public static class Login
    {
        public const string Title = "ui/login/title";
        public const string PlayWithFriends = "play with friends across";
        public const string Connecting = "connect";
        public const string Guest = "ui/login/guest";
        public const string Or = "ui/login/or";
        public const string Legal = "ui/login/legal";
    }

    /// <summary>The sheet in place of a real sign-in service.</summary>
    public static class SignIn
    {
        public const string Title = "ui/sign_in/title";

        /// <summary>The service's name.</summary>
        public const string Text = "ui/sign_in/text";
        public const string Accept = "ui/sign_in/accept";
        public const string Cancel = "ui/sign_in/cancel";
    }

    /// <summary>The games table.</summary>
    public static class Table
    {
        public const string Roll = "ui/game/roll";
        public const string Bank = "ui/game/bank";
        public const string DobrixTitle = "ui/game/dobrix_title";
        public const string DobrixText = "ui/game/dobrix_text";
        public const string SaveRoll = "ui/game/save_roll";
        public const string AcceptLoss = "ui/game/accept_loss";
    }
}
