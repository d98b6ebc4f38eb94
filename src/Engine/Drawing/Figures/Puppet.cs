using SkiaSharp;

namespace Engine;

/// <summary>
/// A figure that plays its animations by name, on the game's clock. Nothing blends: a new one cuts in. Turned off it
/// stands still, and goes on when it is turned on again.
/// </summary>
public sealed class Puppet : Visual, IPaint
{
    /// <summary>Poses in a second for a figure that moves slowly: enough, and half the work.</summary>
    public const int QuietRate = 30;

    private PuppetFile? _figure;
    private string? _playing;
    private bool _loops;
    private Action? _ended;
    private IDisposable? _end;
    private IDisposable? _next;
    private bool _rests;
    private double _pose;

    // The place in the animation at a moment of the clock, from which time counts on.
    private double _at;
    private double? _since;
    private double _setupAt = -1;

    /// <summary>The figure's name; setting it starts it afresh.</summary>
    public string File
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Clear();
            Load();
        }
    } = "";

    /// <summary>Another file with the same animations: "happy" leads from "score" to "score.happy". What plays goes on.</summary>
    public string Skin
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Load();
        }
    } = "";

    /// <summary>The figure shown, where it doesn't come with the game.</summary>
    public PuppetFile? Figure
    {
        get => _figure;
        set
        {
            _figure = value;
            ShowNow();
        }
    }

    /// <summary>0 keeps the pose and the place in the animation.</summary>
    public float Speed
    {
        get;
        set
        {
            if (field == value)
                return;
            Stand();
            field = value;
            Run();
        }
    } = 1;

    /// <summary>
    /// How many poses it shows in a second; 0 is one for each frame. A quiet figure needs few, and where only it moves the
    /// frames between them are not drawn. Without a graphics card it shows half as many. Left alone, it stands still in the
    /// first pose of its loop.
    /// </summary>
    public int Rate { get; init; }

    /// <summary>The animation playing or resting; null before any.</summary>
    public string? Playing => _playing;

    /// <param name="ended">Called once at its end; not when another animation cuts in.</param>
    public void Play(string name, bool loop = false, Action? ended = null)
    {
        var length = Length(name);
        Stand();
        (_playing, _loops, _ended, _at, _setupAt) = (name, loop && length > 0, ended, 0, -1);
        Run();
    }

    /// <summary>The last pose of an animation, at once.</summary>
    public void Rest(string name)
    {
        var length = Length(name);
        Stand();
        (_playing, _loops, _ended, _at, _setupAt) = (name, false, null, length, -1);
        Redraw();
    }

    /// <summary>The pose before any animation; it stands so until the animation moves on.</summary>
    public void Setup()
    {
        _setupAt = GameLoop.Current.Clock.Now;
        ShowNow();
    }

    /// <summary>The pose before any animation, and no animation.</summary>
    public void Clear()
    {
        Stand();
        (_playing, _ended, _at) = (null, null, 0);
        Redraw();
    }

    /// <summary>Length of an animation in seconds. An unknown name is an error.</summary>
    public double Length(string name) => (_figure ?? throw new InvalidOperationException($"'{Node?.Path}' shows no figure that could play '{name}'.")).Length(name);

    protected override void On() => Run();
    protected override void Off() => Stand();

    protected internal override void Draw(Painter painter)
    {
        if (_figure == null)
            return;
        if (painter.IsPreparing)
        {
            painter.Ahead(_figure.Prepare);
            return;
        }
        if (IsMoving && Rate == 0)
            painter.Moves(idly: _loops);
        // What else is drawn meanwhile doesn't hurry it.
        if (_next == null)
        {
            if (IsMoving && Rate > 0)
                _next = GameLoop.Current.Clock.After(UntilNextPose(painter.IsOnGpu ? 1.0 / Rate : 2.0 / Rate), ShowNow);
            _pose = Frame(_figure);
        }
        painter.Free(this, Image.Fitted(_figure.Size, painter.Size), HashCode.Combine(_figure, _pose, Tint));
    }

    void IPaint.Paint(SKCanvas canvas, float alpha)
    {
        var figure = _figure!;
        var place = Image.Fitted(figure.Size, Node.Size);
        var tint = Tint;
        if (alpha < 1 || tint != null)
        {
            // Its parts overlap: they fade as one.
            using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(alpha * 255)), ColorFilter = tint };
            canvas.SaveLayer(place, paint);
        }
        figure.Draw(canvas, place, _pose);
    }

    private SKColorFilter? Tint => Node.Get<Tone>() is { IsOn: true, IsVisible: true } tone ? tone.Filter : Tints.Of(Colour);

    private bool IsMoving => _since != null;

    /// <summary>It rests for whole rounds only, so that it goes on without a jump and still keeps time.</summary>
    private double UntilNextPose(double step)
    {
        _rests = _loops && Now / Speed < 1.5 * step && GameLoop.Current.Input.IsLeftAlone;
        return _rests ? (Length(_playing!) - Now) / Speed : step;
    }

    private double Frame(PuppetFile figure)
    {
        if (_playing == null || _setupAt >= 0 && (!IsMoving || GameLoop.Current.Clock.Now <= _setupAt))
            return figure.Setup;
        return figure.FrameAt(_playing, _rests ? 0 : Now);
    }

    /// <summary>The place in the animation at this moment.</summary>
    private double Now
    {
        get
        {
            var now = _since is { } since ? _at + (GameLoop.Current.Clock.Now - since) * Speed : _at;
            // A hair more, or a sum of many frames could end just before the round does.
            return _loops ? (now + 1e-6) % _figure!.Length(_playing!) : now;
        }
    }

    private void Load()
    {
        if (File.Length > 0)
            Figure = GameLoop.Current.Puppets[Skin.Length > 0 ? $"{File}.{Skin}" : File];
    }

    /// <summary>Remembers the place, and counts no more.</summary>
    private void Stand()
    {
        if (_playing != null && _figure != null)
            _at = Now;
        _since = null;
        _end?.Dispose();
        _next?.Dispose();
        _end = _next = null;
        _rests = false;
    }

    private void Run()
    {
        Redraw();
        if (_playing == null || !IsOn || Speed <= 0)
            return;
        var clock = GameLoop.Current.Clock;
        var left = Length(_playing) - _at;
        if (!_loops && left <= 0)
            return;
        _since = clock.Now;
        if (!_loops)
            _end = clock.After(left / Speed, End);
    }

    /// <summary>Takes the pose of this moment.</summary>
    private void ShowNow()
    {
        _next?.Dispose();
        _next = null;
        Redraw();
    }

    private void End()
    {
        _at = Length(_playing!);
        _since = null;
        _end = null;
        var ended = _ended;
        _ended = null;
        ShowNow();
        ended?.Invoke();
    }
}
