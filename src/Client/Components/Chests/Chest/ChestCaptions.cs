namespace Kit;

public static partial class Captions
{
    public static class Chest
    {
        public const string AnotherFirst = "ui/chest/another_first";
        public const string Guaranteed = "ui/chest/guaranteed";
        public const string Inside = "ui/chest/inside";

        /// <summary>The gift of a member's VIP level.</summary>
        public const string OfLevel = "chest vip";
        public const string Opened = "ui/chest/opened";
        public const string OpenNow = "ui/chest/open_now";
        public const string ReadyIn = "ui/chest/ready_in";
        public const string Sooner = "ui/chest/sooner";
        public const string SpeedUp = "ui/chest/speed_up";
        public const string VipExtra = "ui/chest/vip_extra";
    }
}

public static partial class Art
{
    public static class Chests
    {
        public const string Gift = "chests/chest-free-closed";
        public const string Parts = "icons/parts";

        /// <summary>Any chest, for places where one may lie.</summary>
        public const string Shape = "chests/chest-wooden-closed";
    }
}
