/*
 * Holds the caption keys of the lesson; Message builds its key from the number, so Message(14)
 * gives "game_tutorial/msg_14".
 */
namespace Kit;

public static partial class Captions
{
    /// <summary>The first lesson.</summary>
    public static class Tutorial
    {
        public const string ClickToContinue = "chest_opening/tap to continue";
        public const string Leave = "game_tutorial/leave_msg";

        /// <param name="number">From 1 to 18.</param>
        public static string Message(int number) => $"game_tutorial/msg_{number}";
    }
}
