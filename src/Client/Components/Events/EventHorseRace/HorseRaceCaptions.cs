namespace Kit;

public static partial class Captions
{
    public static class HorseRace
    {
        public const string Name = "events/derby_name";
        public const string Progress = "dicederby/progress";
        public const string Finished = "dicederby/finished";
        public const string OverTitle = "ui/derby/over_title";
        public const string OverText = "ui/derby/over_text";
        public const string TimeUp = "ui/derby/time_up";
        public const string NextRace = "ui/derby/next_race";
        public const string Go = "tutorial/next";
        public const string Step1 = "ui/derby/step_1";
        public const string Step2 = "ui/derby/step_2";
        public const string Step3 = "ui/derby/step_3";
    }
}

public static partial class Art
{
    public static class HorseRace
    {
        public const string Horse = "events/horse";
        public const string Sky = "events/race-sky";
        public const string Fence = "events/race-fence";

        /// <summary>Medals of the places that win something, the first first.</summary>
        public static readonly IReadOnlyList<string> Places = ["icons/place-1", "icons/place-2", "icons/place-3"];
    }
}

public static partial class Figures
{
    public static class Horse
    {
        public const string File = "horse";
        public const string Idle = "idle";
        public const string Run = "run";

        /// <summary>He rears up.</summary>
        public const string Win = "win";

        /// <summary>He hangs his head.</summary>
        public const string Tired = "tired";

        /// <summary>By the number of the horse.</summary>
        public static readonly IReadOnlyList<string> Skins = ["", "black", "grey", "cream", "rose"];
    }
}
