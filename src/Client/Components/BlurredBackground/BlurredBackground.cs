namespace Components.BlurredBackground;

/// <summary>A blurred, darkened picture of what lies behind a popup. It stops taps from reaching it.</summary>
public sealed class BlurredBackground : Component
{
    private const float FadeTime = 0.1f;

    private Group _group = null!;
    private Tween? _fade;

    public void Show()
    {
        _fade?.Stop();
        _group.Alpha = 1;
        Node.Active = true;
    }

    public void Hide()
    {
        _fade?.Stop();
        _fade = _group.FadeTo(0, FadeTime).Ended(HideInstantly);
    }

    public void HideInstantly()
    {
        _fade?.Stop();
        Node.Active = false;
    }

    protected override void Joined()
    {
        Node.Fill().Hit = true;
        _group = Node.Add<Group>();
    }
}
