namespace Kit;

public static partial class Captions
{
    /// <summary>The search for an opponent.</summary>
    public static class Search
    {
        public const string Title = "ui/search/title";
        public const string Pot = "ui/search/pot";
        public const string Hurry = "chest_opening/tap to continue";
        public const string Searching = "searching";
    }
}
