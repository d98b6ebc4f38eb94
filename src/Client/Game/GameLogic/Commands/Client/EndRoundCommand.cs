using Game.GameLogic.Game;
using static Game.GameLogic.Game.GameOccurredEventsActionSource;

namespace GameLogic.Commands;

/// <summary>Clears the table after a turn.</summary>
public sealed class EndRoundCommand(IGameRoomData room, ISoundPlayer soundPlayer, GameOccurredEventsActionSource events) : GameCommand
{
    public override ExecutionResult Execute()
    {
        gameModel.CurrentRoll.Clear();
        gameModel.Desk.Clear();
        gameModel.State = GameModelState.EndRound;

        var isLocal = gameModel.IsLocalPlayerActive();
        var round = gameModel.GetLocalPlayer().Scoreboard.GetCurrentRound();
        if (isLocal)
            soundPlayer.Play(Sounds.Collect);
        // Alone at the table, the next round follows at once.
        if (room.IsSinglePlayer() && round?.Number < room.ExpectedRoundsCount)
            room.ShouldStartNewRound = true;
        if (isLocal)
            events.TrySetResult(new GameEvent(GameEventType.EndRound, Combination.None, round?.Score ?? 0));
        return ExecutionResult.Success;
    }
}
