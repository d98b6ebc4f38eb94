namespace Components.Events.WelcomeChallenge;

/// <summary>The sign at the host's feet: what can be won, and how far the player is.</summary>
public sealed class LobbyWidgetWelcomeChallengeView : Component
{
    private SpriteLoader _preview = null!;
    private Bar _progress = null!;
    private Label _counted = null!;
    private Badge _badge = null!;

    public Button Button { get; private set; } = null!;

    public void SetActive(bool active) => Node.Active = active;

    public void SetReward(string preview) => _preview.AssetName = preview;

    /// <summary>A complete stage says that the prize is ready.</summary>
    public void SetCaption(int current, int required)
    {
        required = Math.Max(1, required);
        _progress.Progress = (float)current / required;
        _progress.Label.ShowProgress(current, required);
        if (current < required)
            _counted.Term(Captions.Challenge.Duels);
        else
            _counted.Text = "";
        _badge.Text = current >= required ? "!" : "";
    }

    protected override void Joined()
    {
        Button = Node.Add<AnimatedButton>().Button;
        Node.Add(new PlaySoundComponent(Sounds.ButtonClick));
        Node.Panel(Plates.CreamCard);
        Node.Child("Title").Place(158, 18, 374, 44).Term(Captions.Challenge.Title, Letters.Heading.Sized(34));
        _progress = Node.Child("Progress").Place(158, 64, 370, 42).Add(new Bar(Ramp.Green));
        _counted = _progress.Counts(Art.Table.Duel);
        _preview = Node.Child("Prize").Place(12, -26, 140, 140).SmallLoadedPicture();
        _badge = Badge.On(Node);
    }
}

internal static class ChallengeCaption
{
    /// <summary>"1/3", or that the prize is ready.</summary>
    public static void ShowProgress(this Label label, int current, int required)
    {
        required = Math.Max(1, required);
        if (current < required)
            label.Text = $"{current}/{required}";
        else
            label.Term(Captions.Challenge.Ready);
    }
}

public sealed class WidgetWelcomeChallengeInstaller(LobbyWidgetWelcomeChallengeView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<WidgetWelcomeChallengePresenter>().AsInterfaces();
    }
}

public sealed class WidgetWelcomeChallengePresenter(
    WelcomeChallengeModel model, EventDataService data, LobbyWidgetWelcomeChallengeView view, ApplicationState applicationState, Signals signalBus)
    : DisposablePresenter(signalBus), IInitialize
{
    public void Initialize()
    {
        disposables.Add(model.ActiveReactive.Subscribe(view.SetActive));
        disposables.Add(model.Updated.Subscribe(_ => Refresh()));
        view.Button.Clicked += () =>
        {
            if (!applicationState.LobbyInputBlocked)
                signalBus!.Fire<ShowWelcomeChallengeSignal>();
        };
        Refresh();
    }

    private void Refresh()
    {
        if (model.Reward == null)
            return;
        view.SetReward(data.Get2DAsset());
        view.SetCaption(model.CurrentMatches, model.RequiredMatches);
    }
}
