using System.Text.Json.Serialization;
using Components.ConnectionManagement;

namespace Components.Lobby;

/// <summary>Asks the web back end to delete the player's account.</summary>
public sealed class AccountDeletionRequest(WebBackEnd web, IPlayerGlobalData player, IConnectionTasks connection)
{
    private const double Patience = 3;

    /// <returns>Whether the account is gone.</returns>
    public async Task<bool> PostRequest()
    {
        var request = new Deletion(ClientInfo.GetUserId(), NetworkCodes.GameName, player.AccType);
        // The server sends away whoever it deletes, and the one who came back by himself would be somebody new.
        connection.Disconnect();
        var isDeleted = await web.Post("/accounts/delete/dobrix/", request, Patience, CancellationToken.None) != null;
        if (!isDeleted)
            connection.JoinLobby();
        return isDeleted;
    }

    internal sealed record Deletion(
        [property: JsonPropertyName("uid")] string Uid,
        [property: JsonPropertyName("game")] string Game,
        [property: JsonPropertyName("acc_type")] int AccountType);
}
