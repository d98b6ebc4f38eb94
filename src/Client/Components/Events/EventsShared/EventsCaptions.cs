namespace Kit;

public static partial class Captions
{
    /// <summary>What all timed events say.</summary>
    public static class Events
    {
        public const string Enter = "ui/event/enter";
        public const string GotIt = "sysmes/warn_gbtxt";
        public const string HowItWorks = "ui/event/how_it_works";
        public const string Over = "ui/event/over";
        public const string RewardWaiting = "ui/event/reward_waiting";
        public const string NextTournament = "ui/tournament/next_in";

        /// <summary>How many.</summary>
        public const string OpenTournaments = "ui/tournament/open_now";
        public const string TimeToBeginning = "events/time_future";
        public const string Tournaments = "ui/tournament/title";
    }
}
