using Protocol.Realtime;

namespace GameLogic.Commands;

/// <summary>Asks the server how the match stands.</summary>
public sealed class RequestSyncCommand(RealtimeClient client) : GameCommand
{
    /// <summary>No player has this number, so that the question reaches the server alone.</summary>
    private const int Nobody = 0;

    public override ExecutionResult Execute()
    {
        if (gameModel.State == GameModelState.Client_Sync)
        {
            Debug.LogExceptionForReport("Recursive sync");
            return Fail();
        }
        NetworkRequestFactory.GetNextId();
        client.RaiseEvent(NetworkCodes.Sync.EventCode, NetworkRequestFactory.GetSyncRequest(), Nobody);
        return ExecutionResult.Success;
    }
}
