namespace Kit;

public static partial class Captions
{
    /// <summary>The sheet in place of an advert.</summary>
    public static class Advert
    {
        public const string Title = "ui/advert/title";
        public const string Text = "ui/advert/text";
        public const string Reward = "ui/advert/reward";
        public const string Earned = "ui/advert/earned";
        public const string Over = "ui/advert/over";
        public const string Close = "ui/advert/close";
        public const string None = "ui/advert/none";
    }
}
