namespace Kit;

public static partial class Captions
{
    /// <summary>What has changed in the game.</summary>
    public static class News
    {
        public const string Title = "ui/news/title";
        public const string Tables = "ui/news/tables";
    }
}
