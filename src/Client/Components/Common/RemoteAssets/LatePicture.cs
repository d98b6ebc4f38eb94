namespace Components.Common;

/// <summary>Lets a picture that was awaited come softly. One that is there at once is simply there.</summary>
internal struct LatePicture
{
    private const double ComingTime = 0.12;

    private long _since;
    private Tween? _coming;

    public void Await()
    {
        _coming?.Stop(StopAt.End);
        _since = GameLoop.Current.Clock.Frame;
    }

    public void Show(Image target, Sprite? sprite)
    {
        _coming?.Stop(StopAt.End);
        target.Sprite = sprite;
        target.Shown = true;
        if (GameLoop.Current.Clock.Frame > _since + 1 && target.Node.IsSeen)
            _coming = target.FadeTo(target.Alpha, ComingTime).From(0);
    }
}
