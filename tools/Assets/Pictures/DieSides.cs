using System.Text.Json;
using SkiaSharp;

namespace Assets.Pictures;

/// <summary>The six sides of each kind of dice, three in a row, as they lie around its body.</summary>
internal static class DieSides
{
    private const string SkinsMain = "half4 main(float2 fc)";

    /// <param name="folder">With the shaders and <c>skins.json</c>.</param>
    /// <param name="side">Length of a side in pixels.</param>
    public static IEnumerable<(string Name, SKImage Picture)> All(string folder, int side)
    {
        var skins = File.ReadAllText(Path.Combine(folder, "dice-skins.sksl"));
        var code = skins[..skins.IndexOf(SkinsMain, StringComparison.Ordinal)] + File.ReadAllText(Path.Combine(folder, "dice-sides.sksl"));
        using var shader = SKRuntimeEffect.CreateShader(code, out var errors) ?? throw new InvalidDataException($"dice-sides.sksl can't be compiled: {errors}");
        using var document = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, "skins.json")));
        yield return ("power", Draw(shader, document.RootElement.GetProperty("powerDie"), side));
        foreach (var die in document.RootElement.GetProperty("dice").EnumerateArray())
            yield return (die.GetProperty("id").ToString(), Draw(shader, die, side));
    }

    private static SKImage Draw(SKRuntimeEffect shader, JsonElement die, int side)
    {
        using var uniforms = new SKRuntimeEffectUniforms(shader);
        uniforms["iSize"] = side * 3f;
        uniforms["body"] = Three("body");
        uniforms["pipc"] = Three("pips");
        uniforms["body2"] = Three("body2");
        uniforms["pattern"] = die.GetProperty("pattern").GetSingle();
        using var paint = new SKPaint { Shader = shader.ToShader(uniforms) };
        using var surface = SKSurface.Create(new SKImageInfo(side * 3, side * 2));
        surface.Canvas.DrawPaint(paint);
        return surface.Snapshot();

        float[] Three(string name) => [.. die.GetProperty(name).EnumerateArray().Select(n => n.GetSingle())];
    }
}
