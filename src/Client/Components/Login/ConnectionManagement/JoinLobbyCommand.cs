using Protocol.Messages;
using Protocol.Realtime;

namespace Components.ConnectionManagement;

public sealed class JoinLobbyCommand(RealtimeClient client) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        client.JoinLobby(NetworkCodes.GameName, LobbyType.Sql);
        return ExecutionResult.Success;
    }
}
