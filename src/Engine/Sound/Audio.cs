namespace Engine;

/// <summary>
/// Sounds by name, one voice each. What plays, and for how long, is counted on the game's clock, so everything
/// behaves the same with a device, without one and in a test.
/// </summary>
/// <param name="folder">Where the WAV files lie.</param>
public sealed class Audio(string folder, Clock clock, Log log) : IDisposable
{
    private readonly Dictionary<string, Voice> _voices = [];
    private readonly Subject<string> _played = new();
    private ISoundDevice? _device;
    private bool _muted;

    /// <summary>None is silence. The window brings one.</summary>
    public ISoundDevice? Device
    {
        get => _device;
        set
        {
            _device?.Dispose();
            _device = value;
            foreach (var voice in _voices.Values)
            {
                Tell(voice);
                if (voice is { IsPlaying: true, Loops: true })
                    _device?.Play(voice);
            }
        }
    }

    /// <summary>Everything unheard, whatever the voices say.</summary>
    public bool Muted
    {
        get => _muted;
        set
        {
            _muted = value;
            foreach (var voice in _voices.Values)
                Tell(voice);
        }
    }

    /// <summary>Names of sounds, each time one begins.</summary>
    public Observable<string> Played => _played;

    internal double Now => clock.Now;

    /// <summary>The voice of this name. A sound without a file has one too, which never plays; the log says so once.</summary>
    public Voice this[string name]
    {
        get
        {
            if (!_voices.TryGetValue(name, out var voice))
                _voices.Add(name, voice = Find(name));
            return voice;
        }
    }

    public void Play(string name, bool overlap = false) => this[name].Play(overlap);
    public void Stop(string name) => this[name].Stop();
    public bool IsPlaying(string name) => this[name].IsPlaying;

    public void Dispose() => Device = null;

    internal void Begin(Voice voice)
    {
        Tell(voice);
        _device?.Play(voice);
        _played.OnNext(voice.Name);
    }

    internal void End(Voice voice) => _device?.Stop(voice);
    internal void Tell(Voice voice) => _device?.SetGain(voice, voice.Gain);

    private Voice Find(string name)
    {
        var file = Path.Combine(folder, name + ".wav");
        try
        {
            using var stream = File.OpenRead(file);
            return new Voice(this, name, file, Wav.Read(stream).Seconds);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            log.Warning($"The sound '{name}' can't be played: {error.Message}");
            return new Voice(this, name, file, 0);
        }
    }
}
