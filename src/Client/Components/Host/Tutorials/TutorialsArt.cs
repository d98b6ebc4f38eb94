namespace Kit;

public static partial class Captions
{
    /// <summary>What the host says over the lobby and its screens.</summary>
    public static class Hints
    {
        public const string Play = "tutorial/play_game_1";
        public const string Stakes = "tutorial/select_game_1";
        public const string TakeSeat = "tutorial/select_game_2";
        public const string Chest = "tutorial/chest_lobby_1";
        public const string ChestUnlocks = "tutorial/chest_lobby_2";
        public const string ChestReady = "tutorial/chest_final_1";
        public const string OpenNow = "tutorial/chest_open_1";
        public const string GotIt = "sysmes/warn_gbtxt";
    }
}
