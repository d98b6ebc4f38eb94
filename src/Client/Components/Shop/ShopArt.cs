namespace Kit;

public static partial class Art
{
    public static class Shop
    {
        public const string WatchAdvert = "icons/watch-ad";
        public const string Gift = "icons/gift";
    }
}
