namespace Kit
{
    public static partial class Captions
    {
        public static class Challenge
        {
            public const string Title = "ui/challenge/title";
            public const string Duels = "ui/challenge/duels";
            public const string Use = "ui/challenge/use";

            /// <summary>How many duels are left.</summary>
            public const string Progress = "welcome_challenge_event/popup/desc";
            public const string Complete = "welcome_challenge_event/popup/collect_desc";
            public const string Collected = "event/progress_reward/collected_desc";
            public const string Ready = "welcome_challenge_event/widget/ready";
        }
    }
}

namespace Components.Events.WelcomeChallenge
{
    public static class ChallengePlates
    {
        /// <summary>Behind the prize.</summary>
        public static readonly Sprite Sky = new Shape().Fill(Brush.Down(Colour.Of("#B6F07A"), Colour.Of("#2CB08A"), Colour.Of("#0F5A6A")));

        /// <summary>Lies round that window.</summary>
        public static readonly Sprite Rim = new Shape(38).Line(Ink.Line, 6, -3);
    }
}
