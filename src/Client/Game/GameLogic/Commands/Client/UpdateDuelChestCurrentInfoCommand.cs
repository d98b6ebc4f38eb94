namespace GameLogic.Commands;

/// <summary>Moves the player on towards the chests, by his total score.</summary>
public sealed class UpdateDuelChestCurrentInfoCommand(IGameRoomData room, IDuelChestsInfoModel chests, SetupDuelChestCommand setupChests) : GameCommand
{
    public override ExecutionResult Execute()
    {
        if (room.IsSinglePlayer())
            return Fail(FailureReason.ContextRestriction);
        // The server's settings may have come after the match had begun.
        if (chests.Chests.Count == 0 && !setupChests.Execute().IsSuccess)
            return Fail();

        var score = gameModel.GetLocalPlayer().Scoreboard.GetTotalScore();
        var index = GetCurrentChestIndex(score);
        var chest = chests.Chests[index];
        chests.CurrentChestIndex = index;
        chests.ProgressNormalized = GetProgressNormalized(index, score);
        chests.PointsTillNextChest = chest.Points - score;
        chests.UpdateChest(new DuelChestUpdateData(
            chest,
            index,
            chests.ProgressNormalized,
            chests.PointsTillNextChest,
            FinalChestReached: chests.PointsTillNextChest <= 0 && chests.Chests.Count > 1));
        return ExecutionResult.Success;
    }

    private int GetCurrentChestIndex(int score)
    {
        var next = chests.Chests.FindIndex(chest => score < chest.Points);
        return next >= 0 ? next : chests.Chests.Count - 1;
    }

    private float GetProgressNormalized(int index, int score)
    {
        if (index == 0)
            return (float)score / chests.Chests[0].Points;
        var reached = chests.Chests[index - 1].Points;
        return MathF.Min((float)(score - reached) / (chests.Chests[index].Points - reached), 1);
    }
}
