using System.Text.Json;
using SkiaSharp;

namespace Engine;

/// <summary>The looks that dice can have, by their numbers, and the one shader that draws them all.</summary>
public sealed class Dice
{
    private readonly string _folder;
    private readonly Lazy<Dictionary<int, DieSkin>> _skins;
    private DieSkin? _power;

    public Dice(string folder)
    {
        _folder = folder;
        _skins = new Lazy<Dictionary<int, DieSkin>>(Read);
    }

    /// <summary>The die with which a player helps their luck.</summary>
    public DieSkin Power => _skins.Value.Count > 0 && _power != null ? _power : throw new InvalidDataException("There is no power die.");

    public DieSkin this[int id] => Find(id) ?? throw new KeyNotFoundException($"There is no die {id}.");

    public DieSkin? Find(int id) => _skins.Value.GetValueOrDefault(id);

    private Dictionary<int, DieSkin> Read()
    {
        var whole = new Lazy<SKRuntimeEffect>(() => Effect.Compile(File.ReadAllText(Path.Combine(_folder, "dice-skins.sksl"))));
        using var document = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(_folder, "skins.json")));
        var root = document.RootElement;
        var bounce = Three(root.GetProperty("bounce"));
        _power = Skin("power", root.GetProperty("powerDie"));
        return root.GetProperty("dice").EnumerateArray().ToDictionary(die => die.GetProperty("id").GetInt32(), die => Skin(die.GetProperty("id").ToString(), die));

        DieSkin Skin(string name, JsonElement die) => new(whole, Path.Combine(_folder, $"{name}.png"), Three(die.GetProperty("body")), Three(die.GetProperty("pips")),
            Three(die.GetProperty("body2")), bounce, die.GetProperty("pattern").GetSingle(), die.GetProperty("gloss").GetSingle());

        static float[] Three(JsonElement numbers) => [.. numbers.EnumerateArray().Select(n => n.GetSingle())];
    }
}
