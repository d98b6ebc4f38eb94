namespace Components.Common;

/// <summary>Widens a node by how much of something is reached.</summary>
public sealed class ProgressBarRect(Node progressFillerRect, float maxWidthValue)
{
    private float _progress;
    private int _currentProgress;

    public void SetProgress(int current, int left)
    {
        _currentProgress = current;
        SetRequiredProgress(left);
    }

    /// <summary>The amount reached stays; this much more is needed.</summary>
    public void SetRequiredProgress(int left) => _progress = new Progress(_currentProgress, _currentProgress + left).Normalized;

    /// <param name="fraction">From 0 to 1.</param>
    public void SetProgress(float fraction) => _progress = Math.Clamp(fraction, 0, 1);

    public void Fill() => SetWidth(maxWidthValue * _progress);
    public void ResetView() => SetWidth(0);

    private void SetWidth(float width) => progressFillerRect.Size = progressFillerRect.Size with { X = width };
}
