namespace Kit;

public static partial class Captions
{
    public static class Leagues
    {
        public const string Title = "ui/league/title";
    }
}
