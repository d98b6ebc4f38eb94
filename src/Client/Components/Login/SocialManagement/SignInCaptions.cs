namespace Kit;

public static partial class Captions
{
    /// <summary>The sheet in place of a real sign-in service.</summary>
    public static class SignIn
    {
        public const string Title = "ui/sign_in/title";

        /// <summary>The service's name.</summary>
        public const string Text = "ui/sign_in/text";

        /// <summary>The guest's name.</summary>
        public const string Guest = "ui/sign_in/guest";
        public const string Accept = "ui/sign_in/accept";
        public const string Cancel = "ui/sign_in/cancel";
    }
}
