namespace Kit;

public static partial class Figures
{
    /// <summary>Boat, lanterns and birds of the harbour.</summary>
    public static class Harbour
    {
        public const string File = "harbour";
        public const string Idle = "idle";
        public const string Gull = "gull";
        public const string Ferry = "ferry";
    }
}
