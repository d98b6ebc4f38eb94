namespace Components.Events.WelcomeChallenge;

/// <summary>Tells on a duel's result that it has counted.</summary>
public sealed class TryShowWelcomeChallengeWidgetCommand(WelcomeChallengeModel model, EventDataService data, WidgetRoot root) : ITryShowWidgetCommand
{
    private static readonly Template<GameOverWidgetWelcomeChallengeView> _widget = new("WelcomeChallenge", node => node.Fill(bottom: -12).Add(new GameOverWidgetWelcomeChallengeView
    {
        InitialPositionAnimation = new(0, 0.25f, new Vector2(-1200, 0), Ease.InCubic),
        FinalPositionAnimation = new(0, 0.4f, Vector2.Zero, Ease.OutBack),
    }));

    public async Task Execute(CancellationToken token)
    {
        if (!model.Active || model.Reward is not { } reward)
            return;
        var widget = root.InstantiateWidgetAs(_widget);
        widget.ResetWidget();
        widget.Node.Active = true;
        widget.Setup(reward.RewardType, data.Get2DAsset(), model.CachedMatches, model.CurrentMatches, model.RequiredMatches);
        await widget.Show(token);
        data.CacheMatches();
    }
}

/// <summary>How far the player was; then one more flies in.</summary>
public sealed class GameOverWidgetWelcomeChallengeView : AbstractWidgetView
{
    private const double CountTime = 0.4;

    private static readonly AnimationSettings _fadeIn = new(0.1f, 0.2f, Ease.Linear);
    private static readonly AnimationSettings _scaleIn = new(0.1f, 0.35f, Ease.OutBack);
    private static readonly AnimationSettings _drop = new(0.6f, 0.25f, Ease.InQuad);
    private static readonly AnimationSettings _disappear = new(0.75f, 0.1f, Ease.Linear);
    private static readonly Vector2 _above = new(196, 74);
    private static readonly Vector2 _target = new(196, -14);

    private SpriteLoader _logo = null!;
    private Bar _progress = null!;
    private Label _flying = null!;
    private int _cached;
    private int _current;
    private int _required;

    public void Setup(RewardType type, string preview, int cached, int current, int required)
    {
        (_cached, _current, _required) = (cached, current, Math.Max(1, required));
        _logo.AssetName = preview;
        if (type == RewardType.Cup)
            (_logo.Node.Scale, _logo.Node.Angle) = (new Vector2(1.15f), -30);
        _progress.Progress = (float)cached / _required;
        _progress.Label.ShowProgress(cached, _required);
    }

    public override void ResetWidget()
    {
        base.ResetWidget();
        (_flying.Alpha, _flying.Node.Scale, _flying.Node.Anchored) = (0, Vector2.Zero, _above);
    }

    protected override async Task WidgetAnimation(CancellationToken token)
    {
        if (_cached >= _required || _cached == _current)
            return;
        _flying.Text = $"+{_current - _cached}";
        await new Timeline()
            .At(_fadeIn.Start, _flying.FadeTo(1, _fadeIn.Duration).Ease(_fadeIn.Curve))
            .At(_scaleIn.Start, _flying.Node.ScaleTo(1, _scaleIn.Duration).Ease(_scaleIn.Curve))
            .At(_drop.Start, _flying.Node.MoveTo(_target, _drop.Duration).Ease(_drop.Curve))
            .At(_disappear.Start, _flying.FadeTo(0, _disappear.Duration).Ease(_disappear.Curve))
            .Call(_drop.Start + _drop.Duration, () => _progress.Label.ShowProgress(_current, _required))
            .At(_drop.Start + _drop.Duration, _progress.RunTo((float)_current / _required, CountTime))
            .On(Node).Done(token, StopAt.EndWithSteps);
    }

    protected override void Joined()
    {
        Node.Panel(Plates.CreamCard);
        Node.Child("Title").Place(132, 15, 536, 38).Term(Captions.Challenge.Title, Letters.Heading.Sized(32));
        _progress = Node.Child("Progress").Place(132, 54, 536, 42).Add(new Bar(Ramp.Green));
        _logo = Node.Child("Prize").Place(8, -10, 118, 118).SmallLoadedPicture();
        _flying = Node.Child("Flying").Centre(140, 70).Label("", Letters.Floating);
    }
}
