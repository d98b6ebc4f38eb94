namespace Kit;

public static partial class Captions
{
    public static class PiggyBank
    {
        public const string Name = "events/piggy_name";
        public const string Turns = "event/pig/info";
        public const string Break = "ui/piggy/break";
        public const string BreakFor = "ui/piggy/break_for";
        public const string Full = "ui/piggy/full";
        public const string Next = "ui/piggy/next";
        public const string Bought = "ui/piggy/bought";
        public const string Step1 = "ui/piggy/step_1";
        public const string Step2 = "ui/piggy/step_2";
        public const string Step3 = "ui/piggy/step_3";
    }
}

public static partial class Art
{
    public static class PiggyBank
    {
        public const string Pig = "events/piggy-bank";
    }
}

public static partial class Figures
{
    /// <summary>The pig: it swells as it fills.</summary>
    public static class Pig
    {
        public const string File = "pig";
        public const string Idle = "idle";

        /// <summary>A coin falls in.</summary>
        public const string Fill = "fill";

        /// <summary>There is enough in it to be broken.</summary>
        public const string Full = "full";
        public const string Break = "break";

        /// <summary>The moment in which it flies apart.</summary>
        public const string Burst = "burst";
    }
}
