namespace Components.Common;

/// <summary>A lock together with everything that looks or acts differently while it is closed. Being told the same again changes nothing.</summary>
public sealed class CompositeLockerView(ILockViewComponent mainLock, params LockerGraphic[] graphicComponents) : Component, ILockViewComponent
{
    private bool? _locked;

    public event Action<bool>? OnLockedStateChanged;

    public void SetUnlockAtLevelCondition(int level) => mainLock.SetUnlockAtLevelCondition(level);

    public void SetLocked(bool isLocked, bool animate)
    {
        if (_locked == isLocked)
            return;
        _locked = isLocked;
        mainLock.SetLocked(isLocked, animate);
        foreach (var graphic in graphicComponents)
            graphic.SetLocked(isLocked, animate);
        OnLockedStateChanged?.Invoke(isLocked);
    }
}

/// <summary>Something that changes with a lock.</summary>
public abstract class LockerGraphic
{
    private const double UnlockTime = 0.5;

    private Tween? _unlock;

    public void SetLocked(bool isLocked, bool animate)
    {
        _unlock?.Stop();
        if (!isLocked && animate)
            _unlock = Tweening.Of(Owner, () => 1f, Show, 0, UnlockTime);
        else
            Show(isLocked ? 1 : 0);
    }

    protected abstract Node Owner { get; }

    /// <param name="locked">From 0, open, to 1.</param>
    protected abstract void Show(float locked);
}

/// <summary>Without colour and a little darker.</summary>
public sealed class LockerGrayscaleGraphic(Image image) : LockerGraphic
{
    private readonly Tone _tone = image.Node.Get<Tone>() ?? image.Node.Add<Tone>();

    protected override Node Owner => image.Node;

    protected override void Show(float locked) => (_tone.Grey, _tone.Brightness) = (locked, 1 - 0.15f * locked);
}

/// <summary>Paler, or not there at all; and never usable.</summary>
/// <param name="lockedAlpha">How much of it is seen.</param>
public sealed class LockerCanvasGraphic(Group canvasGroup, float lockedAlpha = 0) : LockerGraphic
{
    protected override Node Owner => canvasGroup.Node;

    protected override void Show(float locked)
    {
        canvasGroup.Alpha = 1 - (1 - lockedAlpha) * locked;
        canvasGroup.Interactable = canvasGroup.TakesInput = locked < 1;
    }
}
