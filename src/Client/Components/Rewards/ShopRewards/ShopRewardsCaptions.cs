namespace Kit;

public static partial class Captions
{
    /// <summary>The popup that shows what the player was given.</summary>
    public static class ShopRewards
    {
        public const string Title = "ui/shop/bought";
        public const string FromEvents = "ui/event/prizes_left";
        public const string PaidOut = "ui/shop/paid_out";

        /// <summary>How long a membership lasts.</summary>
        public const string Days = "ui/shop/days";
        public const string Ok = "ui/shop/great";
    }
}
