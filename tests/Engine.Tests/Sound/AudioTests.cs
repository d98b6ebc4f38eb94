using System.Buffers.Binary;

namespace Engine.Tests;

public sealed class AudioTests : IDisposable
{
    private readonly string _assets = Directory.CreateTempSubdirectory("sounds").FullName;
    private readonly GameLoop _game;
    private readonly Audio _audio;
    private readonly List<string> _heard = [];

    public AudioTests()
    {
        Directory.CreateDirectory(Path.Combine(_assets, "sounds"));
        File.WriteAllBytes(Path.Combine(_assets, "sounds", "Win.wav"), Wave(seconds: 2));
        File.WriteAllBytes(Path.Combine(_assets, "sounds", "Music.wav"), Wave(seconds: 1));
        File.WriteAllBytes(Path.Combine(_assets, "sounds", "Torn.wav"), Wave(seconds: 1)[..30]);
        _game = new GameLoop(assets: _assets);
        _audio = _game.Audio;
        _audio.Played.Subscribe(_heard.Add);
    }

    public void Dispose()
    {
        _game.Dispose();
        Directory.Delete(_assets, recursive: true);
    }

    private static byte[] Wave(int seconds)
    {
        var bytes = new byte[44 + 44100 * 2 * seconds];
        "RIFF"u8.CopyTo(bytes);
        "WAVEfmt "u8.CopyTo(bytes.AsSpan(8));
        foreach (var (at, value) in new[] { (4, bytes.Length - 8), (16, 16), (20, 1 << 16 | 1), (24, 44100), (28, 88200), (32, 16 << 16 | 2), (40, bytes.Length - 44) })
            BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(at), value);
        "data"u8.CopyTo(bytes.AsSpan(36));
        return bytes;
    }

    private void Passes(double seconds)
    {
        for (var i = 0; i < seconds * 10; i++)
            _game.Frame(0.1);
    }

    [Fact]
    public void A_sound_is_left_alone_while_it_plays_or_begun_anew()
    {
        _audio.Play("Win");
        Passes(1.5);
        _audio.Play("Win");
        Assert.Equal(["Win"], _heard);
        _audio.Play("Win", overlap: true);
        Passes(1.5);
        Assert.True(_audio.IsPlaying("Win"));
        Passes(0.6);
        Assert.False(_audio.IsPlaying("Win"));
        _audio.Play("Win");
        _audio.Stop("Win");
        Assert.False(_audio.IsPlaying("Win"));
        Assert.Equal(["Win", "Win", "Win"], _heard);
    }

    [Fact]
    public void Packed_music_is_as_long_as_its_packets_without_those_that_lead_in()
    {
        var bytes = Wave(seconds: 1)[..(44 + 105 * 320)];
        BinaryPrimitives.WriteInt16LittleEndian(bytes.AsSpan(20), 0x704F);
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(24), 48000);
        BinaryPrimitives.WriteInt16LittleEndian(bytes.AsSpan(32), 320);
        Assert.Equal(2, Wav.Read(new MemoryStream(bytes)).Seconds);
    }

    [Fact]
    public void Muted_music_goes_on_until_it_is_stopped()
    {
        var music = _audio["Music"];
        music.Loops = true;
        music.Muted = true;
        music.Play();
        Passes(30);
        Assert.True(music.IsPlaying);
        music.Stop();
        Assert.False(music.IsPlaying);
    }

    [Fact]
    public void A_missing_or_damaged_sound_never_plays_and_is_said_once()
    {
        var warnings = new List<string>();
        _game.Log.Written += line => warnings.Add(line.Text);
        foreach (var name in new[] { "Nothing", "Torn", "Nothing", "Torn" })
        {
            _audio.Play(name, overlap: true);
            Assert.False(_audio.IsPlaying(name));
            _audio.Stop(name);
        }
        Assert.Empty(_heard);
        Assert.Equal(2, warnings.Count);
    }

    [Fact]
    public void A_device_is_told_everything_also_when_it_comes_late()
    {
        var music = _audio["Music"];
        music.Loops = true;
        music.Volume = 0.5f;
        music.Play();
        var device = new Device();
        _audio.Device = device;
        Assert.Equal(["Music 0.5", "play Music"], device.Told);
        device.Told.Clear();
        music.Muted = true;
        music.Muted = false;
        _audio.Muted = true;
        _audio.Play("Win");
        music.Stop();
        Assert.Equal(["Music 0", "Music 0.5", "Music 0", "Win 0", "play Win", "stop Music"], device.Told);
    }

    private sealed class Device : ISoundDevice
    {
        public List<string> Told { get; } = [];
        public void Play(Voice voice) => Told.Add($"play {voice.Name}");
        public void Stop(Voice voice) => Told.Add($"stop {voice.Name}");
        public void SetGain(Voice voice, float gain) => Told.Add($"{voice.Name} {gain}");
        public void Dispose() { }
    }
}
