namespace Components.Common;

/// <summary>Uncovers a drawn bar from its left end, without stretching it.</summary>
/// <param name="fillerMask">Cuts off what lies beyond it.</param>
/// <param name="fillerMaskWidthFull">Its width when all is reached.</param>
public sealed class ProgressBarWithMask(Node fillerMask, float fillerMaskWidthFull) : Component
{
    private Tween? _tween;

    public Ease AnimationEasing { get; init; } = Ease.OutCubic;

    public void SetProgress(float progress) => fillerMask.Size = SizeOf(progress);

    public Tween AnimateProgress(float to, double duration)
    {
        ResetAnimation(false);
        _tween = Tweening.Of(Node, () => fillerMask.Size, size => fillerMask.Size = size, SizeOf(to), duration).Ease(AnimationEasing);
        return _tween;
    }

    public Tween AnimateProgress(float from, float to, double duration) => AnimateProgress(to, duration).Started(() => SetProgress(from));

    public void ResetAnimation(bool resetProgress)
    {
        _tween?.Stop();
        if (resetProgress)
            SetProgress(0);
    }

    private Vector2 SizeOf(float progress) => fillerMask.Size with { X = Math.Clamp(progress, 0, 1) * fillerMaskWidthFull };
}
