namespace Components.Tutorials;

/// <summary>All that a tutorial lays over the screen. What it points at lies in other scenes, and hears the presses that it takes for them.</summary>
public sealed class TutorialViewManager(Canvas canvas) : Component, ILateUpdate
{
    private const float DefaultTintAlpha = 0.72f;
    private const double TintTime = 0.18;
    private const double PopupTime = 0.2;

    /// <summary>So long he may look before anything can be answered.</summary>
    private const double ShowTime = 1.4;

    private readonly Subject<Unit> _onInteractionClick = new();
    private Spotlight _tintBackground = null!;
    private SceneLinkingInteractionSystem _sceneLinkerInteraction = null!;
    private TutorialInteractiveObjectHighlighterAbstract _highlighterCircle = null!;
    private TutorialInteractiveObjectHighlighterAbstract _highlighterSquare = null!;
    private TutorialInteractiveObjectHighlighterAbstract _highlighter = null!;
    private MascotView _mascot = null!;
    private AutoPointerView _hand = null!;
    private Group _group = null!;
    private TutorialStage? _currentStage;
    private Node? _interactionObject;
    private Node? _graphicObject;
    private Node? _otherHost;
    private Tween? _sequence;
    private bool _readyToInteract;

    /// <summary>The player has pressed the framed thing, and that leads him on.</summary>
    private bool _isFollowed;

    public PointerView Pointer { get; private set; } = null!;
    public ArrowPointerView Arrow { get; private set; } = null!;

    /// <summary>The button in the bubble.</summary>
    public Observable<Unit> OnTutorialActionPressed => _mascot.DialogView.DialogButton.Clicks;

    /// <summary>The framed thing was pressed.</summary>
    public Observable<Unit> OnTutorialObjectPressed => _onInteractionClick;

    /// <summary>What the step is about has gone while it waited for a press.</summary>
    public bool IsTargetLost => _graphicObject is { ActiveInTree: false };

    /// <summary>Nothing lies over it.</summary>
    public bool IsOnTop => _group.TakesInput && GameLoop.Current.Input.CanReach(Node);

    /// <summary>The words are there, and so is what they speak of.</summary>
    private bool IsUnderstood => _mascot.DialogView.IsShown && (_graphicObject == null || _highlighter.Strength == 1);

    [Inject]
    public void Construct(SceneLinkingInteractionSystem sceneLinkerInteraction) => _sceneLinkerInteraction = sceneLinkerInteraction;

    /// <summary>Nothing but the screen below.</summary>
    public void ResetScreen()
    {
        _sequence?.Stop();
        _readyToInteract = false;
        _currentStage = null;
        _interactionObject = _graphicObject = null;
        _mascot.Node.Scale = Vector2.Zero;
        _mascot.FreezeAnimation(true);
        _highlighterCircle.Reset();
        _highlighterSquare.Reset();
        _hand.SetEnabled(false);
        Arrow.ResetArrow();
        _tintBackground.Alpha = 0;
    }

    /// <returns>False when the thing that the step is about isn't on the screen.</returns>
    public bool SetupTutorialStage(TutorialStage stage)
    {
        _currentStage = stage;
        _readyToInteract = _isFollowed = false;
        _highlighter = stage.HighlightType == HighlightType.Circle ? _highlighterCircle : _highlighterSquare;
        _highlighterCircle.Node.Active = _highlighter == _highlighterCircle;
        _highlighterSquare.Node.Active = _highlighter == _highlighterSquare;
        _highlighter.HighlightInteractionButton.Interactable = false;
        var place = stage.HighlightObjectSettings;
        _interactionObject = _graphicObject = null;
        if (place.RootObjectName.Length > 0 && stage.HighlightSettings.Enabled)
        {
            var linker = _sceneLinkerInteraction.FindLinkerInLoadedScene(place.LinkerName, place.SceneName);
            if (linker?.FindObjectByName(place.RootObjectName) is not { IsSeen: true } root)
                return false;
            ShowOtherHost(true);
            _otherHost = linker.FindObjectByName(TutorialObjectsLinker.Host);
            _interactionObject = root.GetObjectInHierarchy(place.InteractionObjectPath);
            _graphicObject = root.GetObjectInHierarchy(place.GraphicObjectPath);
        }
        _highlighter.Setup(_graphicObject, stage.HighlightSettings);
        (Arrow.Direction, Arrow.Offset) = (stage.ArrowPointerSettings.ArrowDirection, stage.ArrowPointerSettings.Offset);
        return true;
    }

    /// <summary>The host comes, or says something else; the rest grows dark; the frame finds its thing.</summary>
    public Tween ShowTutorialStage(TutorialStage stage)
    {
        _sequence?.Stop();
        var sequence = new Timeline();
        AddMascot(sequence, stage);
        sequence.At(0, _tintBackground.FadeTo(stage.TintAlpha > 0 ? stage.TintAlpha : DefaultTintAlpha, TintTime).Ease(Ease.Linear));
        if (_highlighter.PlaybackHighlightAnimation() is { } highlight)
            sequence.At(0, highlight);
        sequence.Call(0, () =>
        {
            _mascot.Node.Anchors = stage.PopupAnchors;
            _mascot.Node.Anchored = stage.PopupPosition;
            _mascot.FigureScale = stage.HostScale;
        });
        sequence.Call(ShowTime, () =>
        {
            if (stage.ArrowPointerSettings.UseArrowPointer)
                Arrow.PointAtTarget(_highlighter.GetTargetPosition, stage.ArrowPointerSettings.Once);
        });
        return _sequence = sequence.On(Node).Ended(() =>
        {
            _hand.SetEnabled(_graphicObject != null && !stage.StageInteractionType.HasFlag(TutorialStageInteraction.ClickOnConfirm));
            _readyToInteract = true;
        });
    }

    /// <summary>Whoever has seen what he is to do needn't wait until all is shown.</summary>
    /// <returns>False when he can't know it yet.</returns>
    public bool HurryUp()
    {
        if (!_readyToInteract && IsUnderstood)
            _sequence?.Stop(StopAt.EndWithSteps);
        return _readyToInteract;
    }

    /// <summary>Takes away what the step says.</summary>
    public Tween AftermathStageSequence(TutorialStage stage)
    {
        _sequence?.Stop();
        var sequence = new Timeline();
        if (stage.AftermathStageBehaviour.HasFlag(AftermathStageBehaviour.HideBackground))
            sequence.At(0, _tintBackground.FadeTo(0, TintTime).Ease(Ease.Linear));
        if (stage.AftermathStageBehaviour.HasFlag(AftermathStageBehaviour.HideMascot))
            sequence.At(0, HidePopup());
        if (stage.AftermathStageBehaviour.HasFlag(AftermathStageBehaviour.HideHighlight))
            sequence.At(0, _highlighter.HideHighlight());
        if (stage.AftermathStageBehaviour.HasFlag(AftermathStageBehaviour.ResetMascot))
            sequence.Call(0, _mascot.Reset);
        if (stage.AftermathMessage.Length > 0)
            sequence.At(0, _mascot.SwitchDialogTween(stage.AftermathMessage, hasButton: false, ""));
        return _sequence = sequence.On(Node);
    }

    /// <summary>Lets the thing below do what a press on it does.</summary>
    public void OnInteractionClick()
    {
        if (!_readyToInteract || _currentStage is not { } stage || !stage.StageInteractionType.HasFlag(TutorialStageInteraction.ClickOnObject))
            return;
        _isFollowed = true;
        _interactionObject?.Tell(stage.HighlightObjectSettings.InteractionBroadcastMessage);
    }

    /// <summary>
    /// Lets go of the screen below at once. What is still there to be seen fades; if the player is led on, it does so when
    /// the next screen comes, or the old one would light up between them.
    /// </summary>
    public void StepAside()
    {
        if (_group.Alpha == 1)
            new LastSight(_group, [canvas], waits: _isFollowed).Leave();
        _group.SetAlphaAndRaycast(0);
    }

    void ILateUpdate.LateUpdate()
    {
        if (IsCovered())
            StepAside();
        else
            _group.SetAlphaAndRaycast(1);
        ShowOtherHost(_group.Alpha == 0 || _mascot.Node.Scale.X == 0);
        (_tintBackground.Target, _tintBackground.Radius, _tintBackground.Clear) = (_highlighter.Window, _highlighter.Radius, _highlighter.Strength);
        if (_currentStage is not { PointerSettings: var pointer } stage || _graphicObject == null)
            return;
        _highlighter.HighlightInteractionButton.Interactable = stage.StageInteractionType.HasFlag(TutorialStageInteraction.ClickOnObject) && (_readyToInteract || IsUnderstood);
        Pointer.SetPosition(pointer.PointerPositionOffset + (pointer.UseInteractiveObjectReference ? _interactionObject!.World : _highlighter.GetTargetPosition));
    }

    protected override void Joined()
    {
        _group = Node.Add<Group>();
        var tint = canvas.Backdrop("Tint");
        tint.Hit = true;
        _tintBackground = tint.Add(new Spotlight { Alpha = 0, Around = 0 });
        _highlighterCircle = Highlighter("Circle", new TutorialInteractiveObjectHighlighter());
        _highlighterSquare = Highlighter("Square", new TutorialInteractiveObjectHighlighterSquare());
        _highlighter = _highlighterSquare;

        var host = canvas.Page.Child("Host").Centre(MascotView.Size, MascotView.Size);
        host.Pivot = new Vector2(0.5f, 0);
        _mascot = host.Add<MascotView>();
        Arrow = canvas.Full.Child("Arrow").Add<ArrowPointerView>();
        Pointer = canvas.Full.Child("Pointer").Centre(0, 0).Add<PointerView>();
        _hand = Pointer.Node.Add(new AutoPointerView(Pointer, shouldBeShown: false));
    }

    protected override void Wake() => ResetScreen();

    protected override void Off() => ShowOtherHost(true);

    private void ShowOtherHost(bool show)
    {
        if (_otherHost is { IsDestroyed: false })
            _otherHost.Active = show;
    }

    private TutorialInteractiveObjectHighlighterAbstract Highlighter(string name, TutorialInteractiveObjectHighlighterAbstract highlighter)
    {
        canvas.Backdrop(name).Add(highlighter);
        highlighter.HighlightInteractionButton.Clicked += () => _onInteractionClick.OnNext(Unit.Default);
        return highlighter;
    }

    private void AddMascot(Timeline sequence, TutorialStage stage)
    {
        var (behaviour, animation, message, button) = stage.InitializationData;
        var hasButton = stage.StageInteractionType.HasFlag(TutorialStageInteraction.ClickOnConfirm);
        switch (behaviour)
        {
            case TutorialMascotBehaviour.ResetAndShowDialog:
                sequence.Call(0, SetUp).At(0.02, ShowPopup()).Call(0.08, () => _mascot.DialogView.Show());
                break;
            case TutorialMascotBehaviour.HideAndShowDialog:
                sequence.At(0, HidePopup()).Call(0.18, SetUp).Call(0.19, () => _mascot.DialogView.Show()).At(0.21, ShowPopup());
                break;
            case TutorialMascotBehaviour.SwitchDialog:
                _mascot.SetAnimation(animation);
                sequence.At(0, _mascot.SwitchDialogTween(message, hasButton, button));
                break;
            case TutorialMascotBehaviour.HideDialog:
                sequence.Call(0, () => _mascot.DialogView.Hide());
                break;
            case TutorialMascotBehaviour.Disabled:
                sequence.Call(0, SetUp).At(0, HidePopup());
                break;
        }

        void SetUp()
        {
            _mascot.SetAnimation(animation);
            _mascot.DialogView.SetMessage(message, hasButton, button);
        }
    }

    private Tween ShowPopup() => _mascot.Node.ScaleTo(1, PopupTime).Ease(Ease.OutBack)
        .Started(() =>
        {
            _mascot.Show();
            _mascot.FreezeAnimation(true);
        })
        .Ended(() => _mascot.FreezeAnimation(false));

    private Tween HidePopup() => _mascot.Node.ScaleTo(0, PopupTime).Ease(Ease.InBack)
        .Started(() => _mascot.FreezeAnimation(true))
        .Ended(() => _mascot.FreezeAnimation(false));

    /// <summary>A popup or another screen has opened over the one that the step is about. The tutorial steps aside until it is gone.</summary>
    private bool IsCovered()
    {
        var target = _graphicObject?.Above<Canvas>();
        var canvases = Node.Stage!.Canvases;
        for (var i = canvases.Count - 1; i >= 0 && canvases[i] != target; i--)
            if (canvases[i] is { IsOn: true, Shown: true, Layer: var layer } && (layer == Layers.Popups || layer == target?.Layer))
                return true;
        return false;
    }
}
