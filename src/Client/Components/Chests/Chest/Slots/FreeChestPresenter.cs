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

    /// <summary>Of what only members of the VIP club find in it. The gift itself is everybody's.</summary>
    public ILockViewComponent VipLock { get; private set; } = null!;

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
        VipLock = Node.Child("VipLock").Place(12, 12, 76, 46).Add<MembersGiftView>();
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

/// <summary>A crown and a plus on the gift's corner, which take no taps: the gift isn't locked, members only find more in it.</summary>
public sealed class MembersGiftView : Component, ILockViewComponent
{
    /// <summary>The VIP club tells it.</summary>
    public void SetUnlockAtLevelCondition(int level) { }

    public void SetLocked(bool isLocked, bool animate)
    {
        if (!isLocked && animate)
            Node.ScaleTo(0, 0.35).Ease(Ease.InBack).Ended(() => Node.Active = false);
        else
            (Node.Active, Node.Scale) = (isLocked, Vector2.One);
    }

    protected override void Joined()
    {
        Node.Panel(SlotPlates.ForMembers);
        Node.Child("Crown").Fasten(Anchors.Left, 24, 1, 38, 38).Picture(Art.Icons.Crown);
        Node.Child("More").Fasten(Anchors.Right, -22, 2, 36, 46).Label("+", Letters.NumberOnDark.Sized(44));
    }
}

public sealed class FreeChestPresenter(LobbyChestsModel chests, FreeChestView view, IFeatureLockLevels features, Signals signals) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        var chest = chests.FreeChest;
        disposables.Add(chest.State.Subscribe(state =>
        {
            if (state == FreeChestState.Ready)
                view.ActivateReady();
            else if (state == FreeChestState.Resetting)
                view.ActivateWithTimer(chest.TimeToUnlock);
            else
                view.Deactivate();
        }));
        disposables.Add(chest.TimeToUnlockReactive.Subscribe(view.SetTimer));
        disposables.Add(chest.IsRequesting.Subscribe(view.LoaderView.SetLoaderActive));
        disposables.Add(features.GetFeature(FeatureType.VipClub).Locks(view.VipLock));
        view.Button.Clicked += () => signals.Fire<OpenFreeChestSignal>();
    }
}
