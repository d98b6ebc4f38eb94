using Components.ConnectionManagement;
using Protocol.Web;

namespace Components.Lobby;

/// <summary>Asks the web back end to delete the player's account.</summary>
public sealed class AccountDeletionRequest(WebBackEnd web, IPlayerGlobalData player, IConnectionTasks connection)
{
    private const double Patience = 3;

    /// <returns>Whether the account is gone.</returns>
    public async Task<bool> PostRequest()
    {
        var request = new AccountDeletion(ClientInfo.GetUserId(), NetworkCodes.GameName, player.AccType);
        // The server sends away whoever it deletes, and the one who came back by himself would be somebody new.
        connection.Disconnect();
        var isDeleted = await web.Post(WebPaths.AccountDeletion, request, Patience, CancellationToken.None) != null;
        if (!isDeleted)
            connection.JoinLobby();
        return isDeleted;
    }
}
