namespace Kit;

/// <summary>The animated figures that come with the game: a class for each, with its file and its animations.</summary>
public static class Figures
{
    /// <summary>Boat, lanterns and birds of the harbour.</summary>
    public static class Harbour
    {
        public const string File = "harbour";
        public const string Idle = "idle";
        public const string Gull = "gull";
        public const string Ferry = "ferry";
    }

    /// <summary>The puffin who is the host.</summary>
    public static class Mascot
    {
        public const string File = "mascot";
        public const string Idle = "idle";
        public const string Throw = "throw";
        public const string Wave = "wave";
    }

    public static class Padlock
    {
        public const string File = "padlock";
        public const string Idle = "idle";
        public const string Unlock = "unlock";
    }

    public static class Spinner
    {
        public const string File = "spinner";
        public const string Spin = "spin";
    }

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

    /// <summary>For a win.</summary>
    public static class Confetti
    {
        public const string File = "confetti";
        public const string Burst = "burst";
    }
}
