using Components.Chat;

namespace Game.Chat;

public sealed class ChatPresenter(ChatView view, LocalChatSetup chat, ChatSettings settings, SendMessageCommand send, ISoundPlayer sounds) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        disposables.Add(chat.Items.Subscribe(items => view.Fill(items, chat.SendMessage)));
        disposables.Add(chat.SendingAllowed.Subscribe(isAllowed => view.SetInteractability(isAllowed, settings.DisabledItemAlpha)));
        disposables.Add(chat.SentMessages.Subscribe(message =>
        {
            send.Run(message);
            Show(view.LocalPlayerBubble, message);
            // What he has said stands above, and the dice below.
            view.IsVisible = false;
        }));
        disposables.Add(chat.ReceivedMessages.Subscribe(message =>
        {
            sounds.Play(Sounds.CardShowed1);
            Show(view.OpponentBubble, message);
        }));
        view.OpenChatButton.Clicked += Toggle;
        view.FullscreenCloseChatButton.Clicked += Toggle;
    }

    private void Toggle() => view.IsVisible = !view.IsVisible;

    private void Show(BubbleView bubble, Protocol.Lobby.ChatItem message) => bubble.Show(message, settings.BubbleActiveDuration, settings.EmojiLoadTimeout).Detach();
}

public sealed class ChatInstaller(ChatView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<SendMessageCommand>();
        bind.Hears<ReceiveMessageCommand>();
        bind.Single<ChatPresenter>().AsInterfaces();
        bind.On<ConfigureChatSignal>().Calls<ChatView>((chat, signal) => chat.IsOffered = !signal.HideOpenButton);
        bind.On<SceneDeactivatedSignal>().Here().Calls<ChatView>((chat, _) => chat.IsVisible = false);
        bind.On<HardwareBackPressSignal>().Unhandled().Calls((container, press) =>
        {
            if (!view.IsVisible || !container.Get<Input>().CanReach(view.OpenChatButton.Node))
                return;
            press.DidHandle = true;
            view.IsVisible = false;
        });
    }
}
