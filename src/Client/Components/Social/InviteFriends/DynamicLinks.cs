using Protocol.Lobby;
using Protocol.Web;

namespace Components.InviteFriends;

/// <summary>Keeps the last invitation by which the player has come, until the server has it.</summary>
public sealed class DynamicLinksController(
    ClientOptions options, App app, Prefs prefs, InvitationLinks links, DynamicLinkPoster poster, SceneTransitionController scenes, IPlayerGlobalData player)
    : IInitialize, IDisposable
{
    private IDisposable? _links;

    public void Initialize()
    {
        if (options.Elsewhere != null)
        {
            // He is asked about it already.
            app.Wants = link => link == options.Link;
            return;
        }
        Keep(options.Link);
        // What is no invitation is for whoever comes first, and ends there.
        app.Wants = Wants;
        _links = app.Links.Subscribe(link =>
        {
            // Whoever is in the lobby, with his friends or in the shop, needn't come home first.
            if (Keep(link) && scenes.IsActive(SceneNames.Lobby_Bars))
                poster.SendSavedLinks();
        });
    }

    public void Dispose() => _links?.Dispose();

    private bool Wants(string link)
    {
        if (!InvitationLinks.IsInvitation(link))
            return true;
        if (links.LeadsHere(link))
            return !links.IsFrom(link, player.PlayerId);
        // His friends' server may have another address today. As long as he waits for it at the old one, somebody new would go to the new one in his place.
        if (options.IsEncrypted && scenes.IsActive(SceneNames.LoginScreen) && InvitationLinks.ServerOf(link) != null)
            app.Quit();
        return false;
    }

    private bool Keep(string link)
    {
        if (!InvitationLinks.IsInvitation(link))
            return false;
        prefs.Set(PersistentStorageKeys.DynamicLink_InvitedBy, link);
        prefs.Save();
        return true;
    }
}

/// <summary>Brings a kept invitation to the server of the inviter, however often that takes.</summary>
public sealed class DynamicLinkPoster(WebBackEnd web, Prefs prefs, InvitationLinks links, FollowedInvitation followed, Clock clock) : IDisposable
{
    private const double Patience = 3;
    private const double Rest = 5;

    private readonly CancellationTokenSource _life = new();

    /// <summary>The player has come by an invitation, and doesn't know yet what has become of it.</summary>
    public bool IsSending { get; private set; }

    public void SendSavedLinks()
    {
        if (!IsSending)
            Send(_life.Token).Detach();
    }

    public void Dispose()
    {
        _life.Cancel();
        _life.Dispose();
    }

    private async Task Send(CancellationToken token)
    {
        IsSending = true;
        try
        {
            // One for another server waits until the player is there: here the same number is somebody else.
            while (prefs.Text(PersistentStorageKeys.DynamicLink_InvitedBy) is { Length: > 0 } link && links.LeadsHere(link))
            {
                if (await web.Post(WebPaths.FollowedLink, new FollowedLink(ClientInfo.GetUserId(), FollowedLink.Invitation, link), Patience, token) is not { } answer)
                {
                    await clock.Seconds(Rest, token);
                    continue;
                }
                if (prefs.Text(PersistentStorageKeys.DynamicLink_InvitedBy) == link)
                    prefs.Delete(PersistentStorageKeys.DynamicLink_InvitedBy);
                followed.Hear(answer.Read<LinkAnswer>());
            }
        }
        finally
        {
            IsSending = false;
        }
    }
}

/// <summary>Tells the player what came of the invitation that he has followed: at home when it has its turn, elsewhere in the lobby at once.</summary>
public sealed class FollowedInvitation(SceneTransitionController scenes, IContextManager contexts, Signals signals, Clock clock) : IEventAction
{
    private LinkAnswer? _answer;

    public LobbyTurn Turn => LobbyTurn.FollowedInvitation;

    public void Hear(LinkAnswer? answer)
    {
        _answer = answer;
        if (IsReady() && scenes.Stays(SceneNames.Lobby_Bars) && !scenes.IsInSight(SceneNames.Lobby_Main))
            Tell();
    }

    public bool IsReady() => _answer is { Outcome: LinkOutcome.Friends or LinkOutcome.Asked or LinkOutcome.Own or LinkOutcome.NotHere };

    public Task WaitUntilReady(CancellationToken token) => clock.Until(IsReady, token);

    public async Task Execute(CancellationToken token)
    {
        if (!IsReady())
            return;
        Tell();
        await clock.Until(() => !contexts.IsActive(ExecutionContext.SystemMessage), token);
    }

    private void Tell()
    {
        var (_, outcome, name) = _answer!;
        _answer = null;
        signals.Fire(outcome switch
        {
            LinkOutcome.Friends => SystemMessageConfigurationSignal.GetInvitation(Captions.Invite.FriendsTitle, Captions.Invite.Friends) with { MessageInsertion = name },
            LinkOutcome.Asked => SystemMessageConfigurationSignal.GetInvitation(Captions.Invite.AskedTitle, Captions.Invite.Asked),
            LinkOutcome.NotHere => SystemMessageConfigurationSignal.GetInvitation(Captions.Invite.NotHereTitle, Captions.Invite.NotHere),
            _ => SystemMessageConfigurationSignal.GetInvitation(Captions.Invite.OwnTitle, Captions.Invite.Own),
        });
    }
}
