namespace Kit;

public static partial class Art
{
    public static class Events
    {
        public const string Tournaments = "events/banner-tournaments";
    }
}
