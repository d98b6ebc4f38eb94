using Components.Friends;
using Protocol.Lobby;

namespace Components.GameVsFriend;

/// <summary>A friend waits at a table for two. After half a minute he doesn't any more.</summary>
[Scene(SceneNames.GameInvitation)]
public sealed class GameInvitationScene() : PopupScene(900, 1010, up: -70, closesBeside: false)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Rays").Centre(1500, 1500, 0, 320).Rays().Alpha = 0.35f;
        popup.Child("Rays").Index = 0;
        popup.Child("Sky").Fasten(Anchors.Top, 0, -202, 846, 352).Panel(FriendsPlates.Sky);
        var avatar = popup.Child("Avatar").Fasten(Anchors.Top, 0, -130, 344, 344).Add<AvatarWithFrameView>();
        var name = popup.Child("Name").Fasten(Anchors.Top, 0, -364, 740, 128).Ribbon(Ramp.Coral, "", 56);
        popup.Child("Text").Fasten(Anchors.Top, 0, -484, 800, 64).Term(Captions.Friends.Challenges, Letters.Heading.Sized(46));

        var stake = popup.Child("Bet").Fasten(Anchors.Top, 0, -590, 504, 110);
        stake.Panel(Plates.Sunken);
        stake.Child("Caption").Fill(left: 38, right: 250).Term(Captions.Friends.Bet, Letters.Word).Align = Align.Left;
        stake.Child("Chips").Fasten(Anchors.Right, -204, 0, 76, 76).Picture(Art.Icons.Chips);
        var bet = stake.Child("Amount").Fill(left: 348, right: 24).Label("", Letters.Number.Sized(52));
        bet.Align = Align.Left;

        var accept = popup.Child("Accept").Fasten(Anchors.Top, 0, -742, 806, 148).PrimaryButton(Captions.Friends.Accept, 66).Sounding(Sounds.ButtonPlasticClick).ByEnter().Costly();
        var decline = popup.Child("Decline").Fasten(Anchors.Top, 0, -896, 508, 96).PushButton(Ramp.Orange, Captions.Friends.Decline, 42).Sounding();
        // It comes over whatever is open, and that would take the key first.
        decline.Button.Shortcut = Key.Escape;

        var time = popup.Child("Time").Fasten(Anchors.Bottom, 0, -70, 800, 44);
        var progress = time.Child("Progress").Fill(left: 36, right: 90).Add(new Bar(Ramp.Coral));
        time.Child("Stopwatch").Fasten(Anchors.Left, 26, 0, 74, 74).Picture(Art.Icons.Timer);
        var seconds = time.Child("Seconds").Fasten(Anchors.Right, -34, 0, 80, 60).Label("", Letters.NumberOnDark.Sized(42));
        return new GameInvitationInstaller(popup.Add(new GameInvitationView(avatar, name, bet, accept, decline, progress, seconds)));
    }
}

public sealed class GameInvitationView(AvatarWithFrameView avatar, Label username, Label bet, PushButton accept, PushButton decline, Bar progressBar, Label seconds) : Component
{
    private readonly Group _touch = accept.Node.Add<Group>();
    private Tween? _time;

    public PushButton Accept => accept;
    public PushButton Decline => decline;

    /// <summary>Off: no click and no key reaches "Accept", which looks the same.</summary>
    public bool IsWithinReach { set => _touch.TakesInput = value; }

    /// <param name="duration">Seconds until nobody waits any more.</param>
    public void Show(InvitationToPlayReceivedSignal invitation, double duration)
    {
        avatar.SetAvatar(invitation.SenderAvatar);
        username.Plain = invitation.SenderUsername;
        bet.Number(invitation.Bet);
        _time?.Stop();
        _time = Tweening.Of(Node, () => 0f, Pass, 1f, duration).Ease(Ease.Linear);

        void Pass(float part)
        {
            progressBar.Progress = part;
            seconds.Number((int)Math.Ceiling((1 - part) * duration));
        }
    }
}

public sealed class GameInvitationActionSource : ScopedCompletionSource<GameInvitationActionSource.Action>
{
    public enum Action
    {
        Accept = 0,
        Decline = 1,

        /// <summary>The player has said nothing at all.</summary>
        TooLate = 2,
    }
}

/// <summary>While the player thinks about it, nothing else shows itself. If he declines, his friend needn't wait any longer.</summary>
public sealed class GameInvitationSequence(AcceptInvitationCommand accept, GameVsFriendJoining joining, ServerTalk server, IContextManager contexts, SceneTransitionController scenes, ISoundPlayer sounds) : PopupSequence<GameInvitationActionSource.Action>
{
    private bool _wasInLobby;

    protected override Task Open(CancellationToken token)
    {
        _wasInLobby = contexts.IsActive(ExecutionContext.Lobby);
        contexts.DeactivateContext(ExecutionContext.Lobby);
        token.Register(GiveLobbyBack);
        sounds.Play(Sounds.YourTurn);
        return Task.CompletedTask;
    }

    protected override Task<bool> Handle(GameInvitationActionSource.Action answer, CancellationToken token)
    {
        GiveLobbyBack();
        if (answer == GameInvitationActionSource.Action.Accept)
            accept.Run();
        else if (answer == GameInvitationActionSource.Action.Decline && joining.Invitation.Value is { } invitation)
            server.Tell(new DeclineInvitation(invitation.RoomName));
        return Task.FromResult(false);
    }

    private void GiveLobbyBack()
    {
        if (_wasInLobby && scenes.IsActive(SceneNames.Lobby_Main))
            contexts.ActivateContext(ExecutionContext.Lobby);
        _wasInLobby = false;
    }
}

public sealed class GameInvitationPresenter(GameInvitationView view, GameVsFriendJoining joining, GameInvitationActionSource actionSource, Clock clock) : DisposablePresenter, IInitialize
{
    private const double InvitationShowTimeout = 30;

    /// <summary>Whoever was about to accept one invitation has to see that it is another one now.</summary>
    private const double LookAgain = 1;

    private IDisposable? _end;
    private IDisposable? _rest;
    private IDisposable? _surprise;

    public void Initialize()
    {
        view.Accept.Clicked += () =>
        {
            joining.Accepted = joining.Invitation.Value;
            actionSource.TrySetResult(GameInvitationActionSource.Action.Accept);
        };
        view.Decline.Clicked += () => actionSource.TrySetResult(GameInvitationActionSource.Action.Decline);
        // A newer one takes its place.
        disposables.Add(joining.Invitation.Subscribe(invitation =>
        {
            if (invitation == null)
                return;
            view.Show(invitation, InvitationShowTimeout);
            if (_end != null)
            {
                view.Accept.Interactable = false;
                _rest?.Dispose();
                _rest = clock.After(LookAgain, () => view.Accept.Interactable = true);
            }
            _end?.Dispose();
            _end = clock.After(InvitationShowTimeout, () => actionSource.TrySetResult(GameInvitationActionSource.Action.TooLate));
        }));
        disposables.Add(Disposable.Create(() =>
        {
            _end?.Dispose();
            _rest?.Dispose();
            _surprise?.Dispose();
        }));
    }

    /// <summary>Nobody has called it. What is pressed in its first moment was meant for something else.</summary>
    public void Appear()
    {
        view.IsWithinReach = false;
        _surprise?.Dispose();
        _surprise = clock.After(Input.SlowDoubleClick, () => view.IsWithinReach = true);
    }
}

public sealed class GameInvitationInstaller(GameInvitationView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<GameInvitationPresenter>().AsAll();
        bind.On<ActivateSceneSignal>().Here().Calls<GameInvitationPresenter>((presenter, _) => presenter.Appear());
        bind.Popup<GameInvitationSequence, GameInvitationActionSource, GameInvitationActionSource.Action>(closed: GameInvitationActionSource.Action.Decline);
    }
}
