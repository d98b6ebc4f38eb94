using Components.Lobby;

namespace Components.Chest;

/// <summary>The gift beside the slots: it wiggles when it can be had, and else says when it comes back.</summary>
public sealed class FreeChestView : Component
{
    private const float Height = 172;

    private Tone _grey = null!;
    private Label _freeChestText = null!;
    private Badge _notification = null!;
    private LobbyItemAnimation _animation = null!;

    public Button Button { get; private set; } = null!;
    public ChestLoaderView LoaderView { get; private set; } = null!;

    /// <summary>Nobody knows yet when it can be had.</summary>
    public void Deactivate() => Show(isReady: false, isUsable: false);

    public void ActivateReady() => Show(isReady: true, isUsable: true);

    public void ActivateWithTimer(int seconds)
    {
        Show(isReady: false, isUsable: true);
        SetTimer(seconds);
    }

    public void SetTimer(int seconds)
    {
        if (seconds > 0)
            _freeChestText.Text = TimeSpan.FromSeconds(seconds).TimerTextFormatter();
        else
            _freeChestText.Term(Captions.Lobby.FreeReady);
    }

    protected override void Joined()
    {
        Button = Node.Add<AnimatedButton>().Button;
        Node.Panel(SlotPlates.Gift);
        Node.Child("Light").Centre(210, 210, 0, 34).Panel(Plates.Glow).Alpha = 0.5f;
        var gift = Node.Child("Gift").Centre(Height, Height, 0, 30);
        _grey = gift.Picture(Art.Chests.Gift).Node.Add<Tone>();
        _animation = gift.Add(new LobbyItemAnimation(2));
        _freeChestText = Node.Child("Caption").Fasten(Anchors.Bottom, 0, 40, 176, 56).Label("", SlotPlates.Free);
        _notification = Badge.On(Node);
        var fade = Node.Child("Fade").Fill().Panel(Plates.Shade(30));
        fade.Shown = false;
        LoaderView = Node.Add(new ChestLoaderView(fade, Node.Child("Loader").Centre(110, 110).Add(new LoaderAnimator())));
        LoaderView.SetLoaderActive(false);
        Deactivate();
    }

    private void Show(bool isReady, bool isUsable)
    {
        _notification.Text = isReady ? "!" : "";
        _animation.AnimationActive = isReady;
        _grey.Grey = isReady ? 0 : 0.7f;
        _freeChestText.Alpha = isReady ? 1 : 0.8f;
        Button.Interactable = isUsable;
        SetTimer(0);
    }
}

public sealed class FreeChestPresenter(LobbyChestsModel chests, FreeChestView view, Signals signals) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        var chest = chests.FreeChest;
        disposables.Add(chest.State.Subscribe(state =>
        {
            if (state == FreeChestState.Ready)
                view.ActivateReady();
            else if (state == FreeChestState.Reseting)
                view.ActivateWithTimer(chest.TimeToUnlock);
            else
                view.Deactivate();
        }));
        disposables.Add(chest.TimeToUnlockReactive.Subscribe(view.SetTimer));
        disposables.Add(chest.IsRequesting.Subscribe(view.LoaderView.SetLoaderActive));
        view.Button.Clicked += () => signals.Fire<OpenFreeChestSignal>();
    }
}
