namespace Components.Common;

/// <summary>A progress bar that runs to its values.</summary>
public sealed class ProgressBar(Ramp ramp) : Component
{
    private Tween? _tween;
    private float _progress;

    /// <summary>Seconds for a change, however large.</summary>
    public double FillingSpeed { get; set; } = 1;
    public Ease FillingEase { get; set; } = Ease.OutCubic;

    /// <summary>Below it the bar shows nothing at all.</summary>
    public float MinProgressToShow { get; set; }

    /// <summary>Its looks, with the caption.</summary>
    public Bar Bar { get; private set; } = null!;

    /// <param name="onComplete">Called when it is there; inside the call if nothing moves.</param>
    /// <param name="resetPrevious">It begins from nothing.</param>
    public void SetProgress(float progress, Action? onComplete = null, bool animate = false, bool resetPrevious = false)
    {
        KillAnimation();
        _progress = progress;
        var shown = progress >= MinProgressToShow ? progress : 0;
        if (resetPrevious)
            Bar.Progress = 0;
        if (animate)
        {
            _tween = Bar.RunTo(shown, FillingSpeed).Ease(FillingEase).Ended(() => onComplete?.Invoke());
            return;
        }
        Bar.Progress = shown;
        onComplete?.Invoke();
    }

    public void ResetProgress() => SetProgress(0);

    public void KillAnimation() => _tween?.Stop();

    public void SetWidth(float width)
    {
        Node.Size = Node.Size with { X = width };
        SetProgress(_progress);
    }

    protected override void Joined() => Bar = Node.Get<Bar>() ?? Node.Add(new Bar(ramp));
}
