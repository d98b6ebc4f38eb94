namespace Components.Common;

/// <summary>A lock over something that opens at a level.</summary>
public interface ILockViewComponent
{
    void SetUnlockAtLevelCondition(int level);

    /// <param name="animate">Shows how it opens; only ever with an open one.</param>
    void SetLocked(bool isLocked, bool animate);
}

/// <summary>A padlock over a shade, with the level that opens it. Build it with <see cref="LockBuilding.Lock(Node, float, bool)"/>.</summary>
public sealed class LockerView : Component, ILockViewComponent
{
    private const float FadeBegins = 0.75f;
    private const float FadeTime = 0.35f;

    private Tween? _unlock;

    public required Group LockerGroup { get; init; }
    public required Puppet Padlock { get; init; }
    public required Label Label { get; init; }

    /// <summary>The level alone, for small places.</summary>
    public bool UseShortCaption { get; init; }
    public string CustomLocalizationKey { get; init; } = Captions.Locked;

    /// <summary>What is shown in place of the lock once it is open.</summary>
    public Group? ActiveCanvasGroup { get; init; }

    public void SetUnlockAtLevelCondition(int level) =>
        Label.Term(UseShortCaption || GameLoop.Current.Terms.Find(CustomLocalizationKey) == null ? Captions.Profile.Level : CustomLocalizationKey, level);

    public void SetLocked(bool isLocked, bool animate)
    {
        _unlock?.Stop();
        LockerGroup.TakesInput = isLocked;
        if (!isLocked && animate)
        {
            Unlock();
            return;
        }
        LockerGroup.Alpha = isLocked ? 1 : 0;
        if (ActiveCanvasGroup != null)
            ActiveCanvasGroup.Alpha = isLocked ? 0 : 1;
        if (isLocked)
            Padlock.Play(Figures.Padlock.Idle, loop: true);
        else
            Padlock.Rest(Figures.Padlock.Unlock);
    }

    private void Unlock()
    {
        LockerGroup.Alpha = 1;
        Padlock.Play(Figures.Padlock.Unlock);
        var unlock = new Timeline().At(FadeBegins, LockerGroup.FadeTo(0, FadeTime));
        if (ActiveCanvasGroup != null)
            unlock.At(FadeBegins, ActiveCanvasGroup.FadeTo(1, FadeTime));
        _unlock = unlock.On(Node);
    }
}

public static class LockBuilding
{
    /// <summary>Puts a lock over a whole node: it covers it, stops its touches, and shakes its padlock at them.</summary>
    /// <param name="radius">Of the node's corners.</param>
    public static LockerView Lock(this Node owner, float radius = 34, bool useShortCaption = false)
    {
        var size = Math.Min(200, 0.62f * Math.Min(owner.Size.X, owner.Size.Y));
        var cover = owner.Child("Lock").Fill();
        cover.IgnoresLayout = true;
        cover.Panel(Plates.Shade(radius));
        var padlock = cover.Child("Padlock").Centre(size * 0.85f, size, 0, size * 0.14f);
        var label = cover.Child("Level").Fasten(new Anchors(0, 0.5f, 1, 0.5f), 0, -size * 0.46f, -40, size * 0.34f);
        return cover.Lock(padlock, label, Letters.HeadingOnDark.Sized(Math.Clamp(size * 0.24f, 24, 42)), useShortCaption: useShortCaption);
    }

    /// <summary>Makes a lock of a cover whose padlock and text have their places already.</summary>
    /// <param name="active">What is shown in its place once it is open.</param>
    public static LockerView Lock(
        this Node cover, Node padlock, Node label, TextStyle letters, string term = Captions.Locked, bool useShortCaption = false, Group? active = null)
    {
        cover.Add(new LockerPressAnimation(padlock));
        return cover.Add(new LockerView
        {
            LockerGroup = cover.Add<Group>(),
            Padlock = padlock.Figure(Figures.Padlock.File, Figures.Padlock.Idle),
            Label = label.Label("", letters, Fit.Wrap),
            UseShortCaption = useShortCaption,
            CustomLocalizationKey = term,
            ActiveCanvasGroup = active,
        });
    }
}
