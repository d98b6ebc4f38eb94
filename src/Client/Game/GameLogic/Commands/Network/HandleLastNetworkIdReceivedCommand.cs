namespace GameLogic.Commands;

/// <summary>The server says how far it has come with the player's requests.</summary>
public sealed class HandleLastNetworkIdReceivedCommand(IResponseCache responses, INetworkCommandsIdWatcher idWatcher)
    : HandleGameEventCommand(responses, NetworkCodes.Game.LastReceivedIdResponse, "LastReceivedId")
{
    protected override void Handle(Table content) => idWatcher.LastIdAcknowledged = content.Get<int>(1);

    /// <summary>Nothing depends on it.</summary>
    protected override ExecutionResult HandleUnreadable(Exception error) => ExecutionResult.Success;
}
