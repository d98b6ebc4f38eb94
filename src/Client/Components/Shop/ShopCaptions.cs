namespace Kit;

public static partial class Captions
{
    /// <summary>The sheet in place of a store, and what is told of a purchase.</summary>
    public static class Purchase
    {
        public const string Title = "ui/purchase/title";
        public const string Text = "ui/purchase/text";
        public const string Cancel = "ui/sign_in/cancel";
        public const string Waiting = "ui/purchase/waiting";
        public const string Failed = "ui/purchase/failed";
        public const string Unavailable = "ui/purchase/unavailable";
    }
}
