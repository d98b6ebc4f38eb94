using Protocol.Messages;
using Protocol.Realtime;
using Protocol.Wire;
using Message = Core.SystemMessageConfigurationSignal;

namespace Components.ConnectionManagement;

/// <summary>Tells the player why there is no connection. Whatever it is, he may try again, unless his game is too old.</summary>
public sealed class TellNoConnection(ClientOptions options, RealtimeClient client, SceneTransitionController scenes, Signals signalBus)
{
    private static readonly Message _notStarted = Message.NoInternetConnection with { TitleText = Captions.Message.ServerTitle };

    /// <summary>The last attempt has shown that waiting for the network would not help.</summary>
    public bool HasReason => client.State == ClientState.Disconnected && (Trouble != ServerTrouble.None || IsServerOlder);

    /// <summary>Nor would waiting for the server. Only this machine's own one begins anew by itself.</summary>
    public bool IsFinal => HasReason && options.RenewServer == null;

    private bool IsServerOlder => client.DisconnectReason == LoginRefused.ServerIsOlder;

    /// <summary>What is wrong on another machine is not for the player to mend.</summary>
    private ServerTrouble Trouble =>
        !options.IsEncrypted && client.DisconnectReason == LoginRefused.CannotWrite ? ServerTrouble.CannotWrite : options.Trouble();

    private Message Update => options.StorePage == null ? Message.UpdateByHand : Message.ForceUpdate;

    public void Tell() => Tell(Reason());

    public void TellUpdate() => Tell(Update);

    private void Tell(Message message)
    {
        // Whoever waits for a table by now could not reach the button below that.
        scenes.Deactivate(SceneNames.Reconnect, immediately: false);
        signalBus.Fire(options.GoesHome == null || message.IsOrangeButtonActive ? message : message with
        {
            IsOrangeButtonActive = true,
            OrangeButtonText = Captions.Message.PlayHere,
            OrangeButtonCallback = options.GoesHome,
        });
    }

    private Message Reason() => Trouble switch
    {
        ServerTrouble.NotStarted => _notStarted with { MessageText = Captions.Message.ServerFailed },
        ServerTrouble.CannotWrite => _notStarted with { MessageText = Captions.Message.ServerCannotWrite },
        ServerTrouble.TooOld => _notStarted with { MessageText = Captions.Message.ServerTooOld },
        ServerTrouble.AnotherKey => Message.NoInternetConnection with
        {
            TitleText = Captions.Message.KeyTitle,
            MessageText = Captions.Message.KeyChanged,
            IsOrangeButtonActive = true,
            OrangeButtonText = Captions.Invite.GoThere,
            OrangeButtonCallback = Trust,
        },
        _ when client.DisconnectReason == LoginRefused.VersionNotAllowed => Update,
        _ when IsServerOlder => _notStarted with { MessageText = Captions.Message.ServerOlder },
        // It is on this machine, so the internet has nothing to do with it.
        _ when options.RenewServer != null => _notStarted with { MessageText = Captions.Message.ServerSilent },
        _ when client.DisconnectReason == TcpDialer.TurnedAway => Message.NoInternetConnection with { MessageText = Captions.Message.ServerFull },
        _ => Message.NoInternetConnection,
    };

    private void Trust()
    {
        options.TrustNewKey();
        signalBus.Fire<TryReconnectingAgain>();
    }
}
