using System.Text.Json;
using SkiaSharp;
using SkiaSharp.Skottie;

namespace Engine;

/// <summary>A figure with its animations, which are named parts of one long film. Read once and shared by all who show it.</summary>
public sealed class PuppetFile : IDisposable
{
    private const string SetupName = "setup";

    private readonly Dictionary<string, (double Begin, double Frames)> _markers = new(StringComparer.Ordinal);
    private readonly Lazy<Animation> _film;
    private readonly string _name;

    private PuppetFile(string name, byte[] json)
    {
        _name = name;
        // Skia plays the film but doesn't tell its markers. They stand before the layers, which are nearly all of the file.
        var reader = new Utf8JsonReader(json);
        reader.Read();
        for (var missing = 5; missing > 0 && reader.Read() && reader.TokenType == JsonTokenType.PropertyName; missing--)
        {
            var property = reader.GetString();
            reader.Read();
            switch (property)
            {
                case "fr": FramesPerSecond = reader.GetDouble(); break;
                case "w": Size = Size with { X = reader.GetSingle() }; break;
                case "h": Size = Size with { Y = reader.GetSingle() }; break;
                case "ip": First = reader.GetDouble(); break;
                case "markers": ReadMarkers(ref reader); break;
                default:
                    reader.Skip();
                    missing++;
                    break;
            }
        }
        if (FramesPerSecond <= 0 || Size.X <= 0 || Size.Y <= 0)
            throw new JsonException("It has no size, or no speed.");
        _film = new Lazy<Animation>(() =>
        {
            using var data = SKData.CreateCopy(json);
            return Animation.Create(data) ?? throw new InvalidDataException($"The animation '{name}' can't be played.");
        });
    }

    public Vector2 Size { get; }
    public double FramesPerSecond { get; }

    /// <summary>The frame that shows the figure before any animation.</summary>
    internal double Setup => _markers.TryGetValue(SetupName, out var setup) ? setup.Begin : First;

    private double First { get; }

    private void ReadMarkers(ref Utf8JsonReader reader)
    {
        using var markers = JsonDocument.ParseValue(ref reader);
        foreach (var marker in markers.RootElement.EnumerateArray())
            _markers[marker.GetProperty("cm").GetString()!] = (marker.GetProperty("tm").GetDouble(), marker.GetProperty("dr").GetDouble());
    }

    /// <summary>Reads Lottie JSON; an error tells what is wrong with it.</summary>
    public static PuppetFile Read(string name, byte[] json)
    {
        try
        {
            return new PuppetFile(name, json);
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            throw new InvalidDataException($"'{name}' is no animation.", error);
        }
    }

    /// <summary>Reads the film, which takes a while. May be called on any thread.</summary>
    internal void Prepare() => _ = _film.Value;

    public bool Has(string name) => _markers.ContainsKey(name);

    /// <summary>Length of an animation in seconds.</summary>
    public double Length(string name) => Marker(name).Frames / FramesPerSecond;

    public void Dispose()
    {
        if (_film.IsValueCreated)
            _film.Value.Dispose();
    }

    public override string ToString() => _name;

    /// <summary>The frame of the film at this moment of an animation. At its very end the next animation begins, so it stops one frame before.</summary>
    internal double FrameAt(string name, double seconds)
    {
        var (begin, frames) = Marker(name);
        return begin + Math.Clamp(seconds * FramesPerSecond, 0, Math.Max(0, frames - 1));
    }

    internal void Draw(SKCanvas canvas, SKRect place, double frame)
    {
        _film.Value.SeekFrame(frame - First, null);
        _film.Value.Render(canvas, place);
    }

    private (double Begin, double Frames) Marker(string name) => _markers.TryGetValue(name, out var marker)
        ? marker
        : throw new ArgumentException($"'{_name}' has no animation '{name}'; it has {string.Join(", ", _markers.Keys)}.");
}
