namespace Kit;

public static partial class Figures
{
    /// <summary>The host beside the table, when a round has brought something. Each skin is one of his moods.</summary>
    public static class ScoreReaction
    {
        public const string File = "reaction-score";
        public const string Good = "good";
        public const string Great = "great";
        public const string Fantastic = "fantastic";
        public const string Show = "show";
    }

    public static class DobrixReaction
    {
        public const string File = "reaction-dobrix";
        public const string Show = "show";
        public const string Hide = "hide";
    }

    public static class BonusRollReaction
    {
        public const string File = "reaction-bonus-roll";
        public const string Show = "show";
        public const string Idle = "idle";
        public const string Hide = "hide";
    }
}
