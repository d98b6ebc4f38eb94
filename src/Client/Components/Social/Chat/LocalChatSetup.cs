using Protocol.Lobby;

namespace Components.Chat;

/// <param name="BubbleActiveDuration">Seconds for which a message is seen.</param>
/// <param name="AntiSpamDuration">Seconds until the player may say something again.</param>
/// <param name="DisabledItemAlpha">How the choice looks meanwhile.</param>
/// <param name="EmojiLoadTimeout">Seconds after which a picture isn't waited for any more.</param>
public sealed record ChatSettings(double BubbleActiveDuration = 3, double AntiSpamDuration = 3.5, float DisabledItemAlpha = 0.7f, double EmojiLoadTimeout = 5);

/// <summary>What can be said at the table, and what is being said. It outlives the tables.</summary>
public sealed class LocalChatSetup(ChatSettings settings, Clock clock)
{
    private readonly Subject<ChatItem> _sent = new();
    private readonly Subject<ChatItem> _received = new();

    public Live<IReadOnlyList<ChatItem>> Items { get; } = new([]);
    public Live<bool> SendingAllowed { get; } = new(true);
    public Observable<ChatItem> SentMessages => _sent;
    public Observable<ChatItem> ReceivedMessages => _received;

    /// <summary>Who has just said something has to wait; until then nothing is sent.</summary>
    public void SendMessage(ChatItem message)
    {
        if (!SendingAllowed.Value)
            return;
        SendingAllowed.Value = false;
        clock.After(settings.AntiSpamDuration, () => SendingAllowed.Value = true);
        _sent.OnNext(message);
    }

    public void ShowMessage(ChatItem message) => _received.OnNext(message);
}

/// <summary>The choice comes after the login, and again when the player has won something to say.</summary>
public sealed class HandleChatSetupCommand(LocalChatSetup chat) : MessageCommand<ChatChoice>
{
    public override void Hear(ChatChoice choice) => chat.Items.Value = [.. choice.Items.Where(item => Enum.IsDefined(item.Kind))];
}

public sealed class ChatSharedModelInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(new ChatSettings());
        bind.Single<LocalChatSetup>();
        bind.Hears<HandleChatSetupCommand>();
    }
}
