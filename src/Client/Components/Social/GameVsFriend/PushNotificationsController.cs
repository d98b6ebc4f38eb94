using System.Globalization;
using Protocol.Messages;
using Protocol.Realtime;

namespace Components.GameVsFriend;

/// <summary>Takes up what a push service would bring; here it comes over the game's own connection.</summary>
public sealed class PushNotificationsController(RealtimeClient client, App app, Signals signals) : IInitialize, IDisposable
{
    private const string InviteType = "invite";

    public void Initialize() => client.PushReceived += Handle;
    public void Dispose() => client.PushReceived -= Handle;

    private void Handle(PushNotification push)
    {
        if (push.Data["md"] as string != InviteType)
            return;
        try
        {
            signals.Fire(new InvitationToPlayReceivedSignal(
                push.Data.Get<string>("r"), push.Data.Get<string>("a"), push.Data.Get<string>("ava"), Number(push.Data["bet"]), Number(push.Data["pl"]), clickedNativePush: false));
            app.AskAttention();
        }
        catch (Exception error) when (error is ProtocolException or FormatException or InvalidCastException or OverflowException)
        {
            Debug.LogExceptionForReport(new FormatException("An invitation can't be read", error));
        }
    }

    /// <summary>Also one that is written as a text.</summary>
    private static int Number(object? value) => value == null ? throw new FormatException("A number is missing") : Convert.ToInt32(value, CultureInfo.InvariantCulture);
}
