namespace Kit;

public static partial class Captions
{
    public static class LeagueReward
    {
        public const string Title = "ui/league/season_result";
    }
}
