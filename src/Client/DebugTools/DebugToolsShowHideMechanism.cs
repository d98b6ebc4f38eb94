namespace DebugTools;

/// <summary>Shows and hides the tools: by a long swipe that begins at the upper edge, or by F12.</summary>
public sealed class DebugToolsShowHideMechanism(Canvas contentCanvas) : Component, IUpdate
{
    /// <summary>Height of the strip in which a swipe must begin, as a share of the window's.</summary>
    private const float NormalizedDragAreaLength = 0.06f;

    /// <summary>Least length of a swipe, as a share of the window's height.</summary>
    private const float NormalizedDragThreshold = 0.25f;

    private Input _input = null!;
    private View _view = null!;
    private Vector2? _pointerDown;

    public bool ContentEnabled
    {
        get => contentCanvas.Shown;
        set => contentCanvas.Shown = value;
    }

    [Inject]
    public void Construct(Input input, View view)
    {
        (_input, _view) = (input, view);
        input.Keys.Where(key => key == Key.F12).Subscribe(_ => ToggleView()).RegisterTo(Life);
    }

    public void ToggleView() => ContentEnabled = !ContentEnabled;

    public void Update()
    {
        if (_input.IsDown)
        {
            _pointerDown ??= _input.Position;
            return;
        }
        if (_pointerDown is not { } start)
            return;
        _pointerDown = null;
        var height = _view.Size.Y;
        if (height / 2 - start.Y < NormalizedDragAreaLength * height && Vector2.Distance(start, _input.Position) > NormalizedDragThreshold * height)
            ToggleView();
    }

    protected override void Wake() => ContentEnabled = false;
}
