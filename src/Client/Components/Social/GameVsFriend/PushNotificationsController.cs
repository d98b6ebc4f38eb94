using Protocol.Lobby;
using Protocol.Messages;
using Protocol.Realtime;

namespace Components.GameVsFriend;

/// <summary>Takes up what a push service would bring; here it comes over the game's own connection.</summary>
public sealed class PushNotificationsController(RealtimeClient client, App app, Signals signals) : IInitialize, IDisposable
{
    public void Initialize() => client.PushReceived += Handle;
    public void Dispose() => client.PushReceived -= Handle;

    private void Handle(PushNotification push)
    {
        if (push.Data[PushNotification.Kind] is not InvitationToPlay.Invite)
            return;
        try
        {
            var invitation = TableRecord.Read<InvitationToPlay>(push.Data);
            signals.Fire(new InvitationToPlayReceivedSignal(invitation.Room, invitation.Host, invitation.Avatar, invitation.Bet, invitation.Guest, clickedNativePush: false));
            app.AskAttention();
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport(error);
        }
    }
}
