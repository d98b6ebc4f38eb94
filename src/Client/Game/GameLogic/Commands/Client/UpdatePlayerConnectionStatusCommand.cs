using Protocol.Realtime;

namespace GameLogic.Commands;

/// <summary>Shows who is there.</summary>
public sealed class UpdatePlayerConnectionStatusCommand(RealtimeClient client) : GameCommand
{
    public override ExecutionResult Execute()
    {
        gameModel.GetLocalPlayer().IsConnected = client.InRoom;
        foreach (var player in client.CurrentRoom?.Players ?? [])
            if (!player.IsLocal)
                gameModel.GetPlayer(player.ActorNumber).IsConnected = !player.IsInactive;
        return ExecutionResult.Success;
    }
}
