namespace Kit;

/// <summary>The animated figures that come with the game: a class for each, with its file and its animations.</summary>
public static partial class Figures
{
    /// <summary>The puffin who is the host.</summary>
    public static class Mascot
    {
        public const string File = "mascot";
        public const string Cheer = "cheer";
        public const string Idle = "idle";
        public const string PointLeft = "point-left";
        public const string Talk = "talk";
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

    /// <summary>For a win.</summary>
    public static class Confetti
    {
        public const string File = "confetti";
        public const string Burst = "burst";
    }
}
