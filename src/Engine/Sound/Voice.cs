namespace Engine;

/// <summary>The one source of one sound: it plays once at a time, and a new start begins it anew.</summary>
public sealed class Voice
{
    private readonly Audio _audio;
    private double _began = double.NegativeInfinity;
    private float _volume = 1;
    private bool _muted;
    private bool _loops;

    internal Voice(Audio audio, string name, string file, double length) => (_audio, Name, File, Length) = (audio, name, file, length);

    public string Name { get; }
    public string File { get; }

    /// <summary>Seconds; 0 where the file is missing, and then it never plays.</summary>
    public double Length { get; }

    /// <summary>Begins again at its end, without a gap, until it is stopped. Set it before it plays.</summary>
    public bool Loops
    {
        get => _loops;
        set => _loops = value;
    }

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => _volume;
        set
        {
            _volume = Math.Clamp(value, 0, 1);
            _audio.Tell(this);
        }
    }

    /// <summary>Unheard, but going on.</summary>
    public bool Muted
    {
        get => _muted;
        set
        {
            _muted = value;
            _audio.Tell(this);
        }
    }

    public bool IsPlaying => Length > 0 && (_loops ? !double.IsNegativeInfinity(_began) : _audio.Now < _began + Length);

    internal float Gain => _muted || _audio.Muted ? 0 : _volume;

    /// <param name="overlap">Begins again although it still plays; otherwise a playing sound is left alone.</param>
    public void Play(bool overlap = false)
    {
        if (Length <= 0 || !overlap && IsPlaying)
            return;
        _began = _audio.Now;
        _audio.Begin(this);
    }

    public void Stop()
    {
        if (!IsPlaying)
            return;
        _began = double.NegativeInfinity;
        _audio.End(this);
    }
}
