using Protocol.Messages;
using Protocol.Realtime;

namespace Components.ConnectionManagement;

public sealed class JoinLobbyCommand(RealtimeClient client) : RunnableCommand
{
    private const string LobbyName = "dobrix";

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        client.JoinLobby(LobbyName, LobbyType.Sql);
        return ExecutionResult.Success;
    }
}
