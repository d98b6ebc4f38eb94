using System.Text.Json.Serialization;

namespace Components.InviteFriends;

/// <summary>Keeps the last invitation by which the player has come, until the server has it.</summary>
public sealed class DynamicLinksController(
    ClientOptions options, App app, Prefs prefs, DynamicLinkPoster poster, SceneTransitionController scenes, IReactivePlayerGlobalData player)
    : IInitialize, IDisposable
{
    private const string InvitedBy = "invitedBy";

    private IDisposable? _links;
    private IDisposable? _own;

    public void Initialize()
    {
        Examine(options.Link);
        _own = player.PlayerId.Subscribe(id => app.OwnLink = GetBaseInviteLink(id));
        _links = app.Links.Subscribe(link =>
        {
            // Whoever is in the lobby needn't come there first.
            if (Examine(link) && scenes.IsActive(SceneNames.Lobby_Main))
                poster.SendSavedLinks();
        });
    }

    public void Dispose()
    {
        _links?.Dispose();
        _own?.Dispose();
    }

    public string GetBaseInviteLink(int playerId) => $"{options.InvitationHost}/deeplink?{InvitedBy}={playerId}&inviteCampaign=ordinary";

    /// <returns>Whether it is an invitation.</returns>
    private bool Examine(string link)
    {
        if (link.Split('?') is not [_, var query, ..] || !query.Split('&').Any(part => part.Split('=')[0] == InvitedBy))
            return false;
        prefs.Set(PersistentStorageKeys.DynamicLink_InvitedBy, link);
        prefs.Save();
        return true;
    }
}

/// <summary>Brings a kept invitation to the server, however often that takes.</summary>
public sealed class DynamicLinkPoster(WebBackEnd web, Prefs prefs, Clock clock) : IDisposable
{
    private const double Patience = 3;
    private const double Rest = 5;

    private readonly CancellationTokenSource _life = new();
    private bool _isSending;

    public void SendSavedLinks()
    {
        if (!_isSending)
            Send(_life.Token).Detach();
    }

    public void Dispose()
    {
        _life.Cancel();
        _life.Dispose();
    }

    private async Task Send(CancellationToken token)
    {
        _isSending = true;
        try
        {
            while (prefs.Text(PersistentStorageKeys.DynamicLink_InvitedBy) is { Length: > 0 } link)
            {
                if (await web.Post("/billing/dobrix/", new FollowedLink(ClientInfo.GetUserId(), "process_dynamic_link", link), Patience, token) == null)
                    await clock.Seconds(Rest, token);
                else if (prefs.Text(PersistentStorageKeys.DynamicLink_InvitedBy) == link)
                    prefs.Delete(PersistentStorageKeys.DynamicLink_InvitedBy);
            }
        }
        finally
        {
            _isSending = false;
        }
    }

    internal sealed record FollowedLink(
        [property: JsonPropertyName("uid")] string Uid,
        [property: JsonPropertyName("cmd")] string Command,
        [property: JsonPropertyName("dynamic_link")] string Link);
}
