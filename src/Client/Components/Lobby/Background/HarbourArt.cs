namespace Kit;

public static partial class Art
{
    /// <summary>The evening harbour: the bay, the same without what moves in it, and the coast on either side.</summary>
    public static class Harbour
    {
        public const string Bay = "backgrounds/bg-harbour";
        public const string BayAtRest = "backgrounds/bg-harbour/rest";
        public const string West = "backgrounds/harbour-west";
        public const string East = "backgrounds/harbour-east";
    }
}
