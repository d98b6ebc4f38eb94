namespace Kit;

public static partial class Art
{
    /// <summary>The languages' flags.</summary>
    public static class Flags
    {
        public const string Czech = "flags/cz";
        public const string English = "flags/eng";
        public const string French = "flags/fre";
        public const string German = "flags/ger";
        public const string Italian = "flags/ita";
        public const string Russian = "flags/rus";
        public const string Spanish = "flags/spa";
    }
}
