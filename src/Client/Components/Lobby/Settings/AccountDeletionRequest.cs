using System.Text.Json.Serialization;

namespace Components.Lobby;

/// <summary>Asks the web back end to delete the player's account.</summary>
public sealed class AccountDeletionRequest(WebBackEnd web, IPlayerGlobalData player)
{
    private const double Patience = 3;

    /// <returns>Whether the account is gone.</returns>
    public async Task<bool> PostRequest()
    {
        var request = new Request(ClientInfo.GetUserId(), NetworkCodes.GameName, player.AccType);
        return await web.Post("/accounts/delete/dobrix/", request, Patience, CancellationToken.None) != null;
    }

    private sealed record Request(
        [property: JsonPropertyName("uid")] string Uid,
        [property: JsonPropertyName("game")] string Game,
        [property: JsonPropertyName("acc_type")] int AccountType);
}
