namespace Kit;

public static partial class Captions
{
    /// <summary>The question whether to leave a duel.</summary>
    public static class LeaveGame
    {
        public const string Title = "ui/leave/title";
        public const string Text = "ui/leave/text";
        public const string Practice = "ui/leave/practice";
        public const string Lose = "ui/leave/lose";
        public const string NextChest = "ui/leave/next_chest";
        public const string Stay = "sysmes/leavem_gbtxt";
        public const string Leave = "sysmes/leavem_obtxt";
    }
}
