using Components.Lobby;

namespace Components.Events.WelcomeChallenge;

/// <summary>The welcome challenge: its prize to turn in the hand, and how many duels it still takes.</summary>
[Scene(SceneNames.Event_ProgressRewards)]
public sealed class EventProgressRewardsPopupScene() : PopupScene(926, 1190, up: -26)
{
    protected override Installer Build(Node popup, Canvas canvas) => new WelcomeChallengeSceneInstaller(popup.Add<EventProgressRewardsPopupView>());
}

public sealed class WelcomeChallengeSceneInstaller(EventProgressRewardsPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<MoveToGameModeSelectionCommand>();
        bind.Popup<IWelcomeChallengeSequence, EventPopupSequence, PopupActionSource, PopupActionType>(closed: PopupActionType.Close);
        bind.Single<WelcomeChallengeEventPresenter>().AsInterfaces();
    }
}

public sealed class EventProgressRewardsPopupView : Component
{
    private const double Rising = 1.5;
    private const double Whirling = 0.5;

    private Node _window = null!;
    private ItemStage _stage = null!;
    private Puppet _host = null!;
    private Puppet _confetti = null!;
    private Label _name = null!;
    private Label _description = null!;
    private Bar _progress = null!;
    private string _shown = "";

    public PushButton CloseButton { get; private set; } = null!;
    public PushButton CollectButton { get; private set; } = null!;
    public PushButton PlayButton { get; private set; } = null!;
    public PushButton UseButton { get; private set; } = null!;

    /// <summary>The prize is on its way.</summary>
    public bool IsRequesting { set => CollectButton.Busy = value; }

    public void SetProgress(int current, int required)
    {
        _progress.Progress = (float)current / required;
        _progress.Label.Text = $"{current}/{required}";
    }

    public void SetReward(IReward reward, string model, string preview)
    {
        if (_shown == model)
            return;
        _shown = model;
        _stage.Show(model, preview);
        _name.Term(reward.RewardType == RewardType.Cup ? $"cp/cup_{reward.Name}" : $"dc/dice_{reward.Name}");
    }

    public void SetDescription(string term, params object[] values) => _description.Term(term, values);

    public void SetCollectActive(bool active)
    {
        CollectButton.Node.Active = active;
        _host.Play(active ? Figures.Mascot.Cheer : Figures.Mascot.Idle, loop: true);
    }

    public void SetPlayActive(bool active) => PlayButton.Node.Active = active;
    public void SetUseActive(bool active) => UseButton.Node.Active = active;

    /// <summary>The prize whirls about, and jumps for joy.</summary>
    public async Task ShowCollectRewardsAnimation(CancellationToken token)
    {
        _confetti.Node.Active = true;
        _confetti.Play(Figures.Confetti.Burst, ended: () => _confetti.Node.Active = false);
        await _stage.Whirl(Rising, Whirling).Done(token);
    }

    protected override void Joined()
    {
        _window = Node.Child("Window").Place(23, 23, 880, 536);
        var view = _window.Child("View").Fill();
        view.Add(new Clip { Radius = 38 });
        view.Panel(ChallengePlates.Sky);
        view.Child("Rays").Centre(1500, 1500, -170, 0).Rays().Alpha = 0.8f;
        _window.Child("Rim").Fill().Panel(ChallengePlates.Rim);
        var host = _window.Child("Host").Fasten(Anchors.Bottom, 226, 264, 560, 560);
        _host = host.Figure(Figures.Mascot.File, Figures.Mascot.Idle);
        _stage = _window.Child("Stage").Centre(390, 450, -190, -4).Add<ItemStage>();
        Node.Child("Ribbon").Fasten(Anchors.Top, 0, -14, 720, 112).Ribbon(Ramp.Green, Captions.Challenge.Title, 60);

        _name = Node.Child("Name").Place(50, 574, 826, 76).Label("", Letters.Heading.Sized(56));
        _description = Node.Child("Text").Place(50, 652, 826, 104).Label("", Letters.Body.Sized(38), Fit.Wrap);
        _progress = Node.Child("Progress").Place(92, 788, 742, 84).Add(new Bar(Ramp.Green));
        PlayButton = Button("Play", Captions.Lobby.Play, Sounds.ButtonClick);
        PlayButton.Label.UpperCase = true;
        CollectButton = Button("Collect", Captions.Collect, Sounds.ButtonPlasticClick);
        UseButton = Button("Use", Captions.Challenge.Use, Sounds.ButtonPlasticClick);
        CloseButton = Node.CloseButton().Sounding();
        _confetti = Node.Child("Confetti").Fasten(Anchors.Top, 0, -300, 1080, 1200).Add(new Puppet { File = Figures.Confetti.File });
        _confetti.Node.Active = false;
    }

    private PushButton Button(string name, string term, Sounds sound) => Node.Child(name).Place(60, 930, 806, 166).PrimaryButton(term, 84).Sounding(sound).ByEnter();
}
