using SkiaSharp;

namespace Engine;

/// <summary>Changes how the image on the same node looks. Several may work together.</summary>
public abstract class Effect : Component
{
    /// <summary>Another number whenever it looks different.</summary>
    internal int Look { get; private set; }

    /// <summary>False where the image looks as without it.</summary>
    internal abstract bool IsVisible { get; }

    /// <summary>Leads the picture's pixels through this effect.</summary>
    /// <param name="place">The picture's rectangle in the shader's space.</param>
    internal abstract SKShader Over(SKShader picture, SKRect place);

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Look++;
        if (IsOn)
            Node.Redraw();
    }

    internal static SKRuntimeEffect Compile(string code) =>
        SKRuntimeEffect.CreateShader(code, out var errors) ?? throw new InvalidOperationException($"A shader can't be compiled: {errors}");

    /// <summary>A shader that reads the picture as "picture" and its rectangle as "place": left, top, width, height.</summary>
    private protected static SKShader Run(SKRuntimeEffect code, SKShader picture, SKRect place, string name, float value)
    {
        // Not Skia's own builder: that one takes the code with it when it goes.
        using var uniforms = new SKRuntimeEffectUniforms(code);
        using var children = new SKRuntimeEffectChildren(code);
        children["picture"] = picture;
        uniforms["place"] = new[] { place.Left, place.Top, place.Width, place.Height };
        uniforms[name] = value;
        return code.ToShader(uniforms, children);
    }
}
