namespace Kit;

public static partial class Captions
{
    public static class Banners
    {
        public const string Ended = "time_ended";
    }
}
