using Components.Banners;
using Components.Lobby;
using Protocol.Lobby;

namespace Components.VIP;

/// <summary>The crown beside the host. It greets whoever comes home.</summary>
public sealed class VipLobbyButtonView : Component
{
    private Node _backgroundLogo = null!;
    private Node _foregroundLogo = null!;
    private Shine _shiny = null!;
    private Tween? _animation;

    public PushButton Button { get; private set; } = null!;
    public ILockViewComponent Lock { get; private set; } = null!;

    /// <summary>Lies over the other one while the club is locked.</summary>
    public Button LockedButton { get; private set; } = null!;

    public void PlayAnimation(bool play)
    {
        _animation?.Stop();
        foreach (var logo in new[] { _backgroundLogo, _foregroundLogo })
            (logo.Angle, logo.Scale) = (0, Vector2.One);
        _shiny.Stop();
        if (!play)
            return;
        _shiny.Play();
        _animation = new Timeline()
            .At(0, MoveIn(_backgroundLogo, -10))
            .At(0, MoveIn(_foregroundLogo, -5))
            .At(1, MoveOut(_foregroundLogo))
            .At(1, MoveOut(_backgroundLogo))
            .On(Node);
    }

    protected override void Joined()
    {
        var place = Node.Add(new LobbySideButton(Ramp.Purple, Art.Icons.Crown, Captions.Vip.Club));
        Button = place.Button;
        _foregroundLogo = Button.Icon.Node;
        _backgroundLogo = Button.Face.Child("Rosette").Centre(122, 122);
        _backgroundLogo.Picture(Art.Vip.Rosette);
        _backgroundLogo.Index = 0;
        _shiny = _foregroundLogo.Add<Shine>();
        var locker = Node.Lock(radius: 50, useShortCaption: true);
        (Lock, LockedButton) = (locker, locker.Node.Add<Button>());
    }

    protected override void Off() => _animation?.Stop();

    private static Tween MoveIn(Node logo, float angle) => new Timeline().At(0, logo.TurnTo(angle, 1)).At(0, logo.ScaleTo(new Vector2(1, 0.8f), 1));

    private static Tween MoveOut(Node logo) => new Timeline().At(0, logo.TurnTo(0, 1)).At(0, logo.ScaleTo(Vector2.One, 1));
}

public sealed class VipLobbyButtonPresenter(VipLobbyButtonView view, IFeatureLockLevels features, SceneTransitionController scenes, Signals signals)
    : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.Button.Clicked += () => signals.Fire<ShowVipWindowSignal>();
        view.LockedButton.Clicked += () => scenes.LoadAndActivate(SceneNames.VipInfo);
        disposables.Add(features.GetFeature(FeatureType.VipClub).Locks(view.Lock));
    }
}

public sealed class VipLobbyButtonInstaller(VipLobbyButtonView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<VipLobbyButtonPresenter>().AsInterfaces();
        bind.On<FreeVipSignal>().Calls<ServerTalk>((server, _) => server.Tell(new TryVip()));
        bind.On<SceneActivatedSignal>().Here().Calls<VipLobbyButtonView>((button, _) => button.PlayAnimation(true));
    }
}
