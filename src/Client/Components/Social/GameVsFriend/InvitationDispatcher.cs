using Protocol.Realtime;

namespace Components.GameVsFriend;

/// <summary>The invitation that the player has received last.</summary>
public sealed class GameVsFriendJoining
{
    public Live<InvitationToPlayReceivedSignal?> Invitation { get; } = new();

    /// <summary>The one that was on screen when the player accepted. Another may come before he is on his way.</summary>
    public InvitationToPlayReceivedSignal? Accepted { get; set; }

    /// <summary>It is shown when the lobby is.</summary>
    public bool DelayProcessing { get; set; }

    /// <summary>The player is on his way to the friend; others have to wait.</summary>
    public bool IsJoining { get; set; }
}

/// <summary>Shows an invitation at once, or when the player comes to the lobby. Whoever plays, or has asked for a match, isn't disturbed.</summary>
public sealed class InvitationDispatcher(
    GameVsFriendJoining joining, AcceptInvitationCommand accept, IPlayerGlobalData player, SceneTransitionController scenes, RealtimeClient client, Clock clock)
{
    /// <summary>Seconds for the player's own news, which come a moment after the lobby.</summary>
    private const double Patience = 5;

    private static readonly string[] _undisturbed =
        [SceneNames.FindOpponent, SceneNames.Game, SceneNames.Game_Tutorial, SceneNames.GameOver_DuelGame, SceneNames.GameOver_RiskGame, SceneNames.GameOver_Tournament];

    public void OnReceivedInvitation(InvitationToPlayReceivedSignal invitation)
    {
        // After a lost connection the server says it again.
        if (scenes.IsInSight(SceneNames.GameInvitation) && joining.Invitation.Value?.RoomName == invitation.RoomName)
            return;
        // The application may still be starting, or greet a new player.
        var isLoggingIn = scenes.IsInSight(SceneNames.LoginScreen) || scenes.IsInSight(SceneNames.TutorialSuggestion) || scenes.GetActiveScenes.Count == 0;
        if (!isLoggingIn && (joining.IsJoining || client.InRoom || scenes.Stays(SceneNames.Reconnect) || _undisturbed.Any(scenes.IsInSight)))
            return;
        joining.Invitation.Value = invitation;
        joining.DelayProcessing = isLoggingIn;
        if (!isLoggingIn)
            ShowOrAccept();
    }

    public void OnEnterLobby()
    {
        if (!joining.DelayProcessing)
            return;
        joining.DelayProcessing = false;
        ShowWhenKnown().Detach();
    }

    private async Task ShowWhenKnown()
    {
        if (await clock.Comes(() => joining.Invitation.Value?.RecipientId == player.PlayerId, Patience))
            ShowOrAccept();
    }

    private void ShowOrAccept()
    {
        if (joining.Invitation.Value is not { } invitation || invitation.RecipientId != player.PlayerId)
            return;
        if (invitation.ClickedNativePush)
            accept.Run();
        else if (!scenes.Stays(SceneNames.GameInvitation))
            scenes.LoadAndActivate(SceneNames.GameInvitation);
    }
}
