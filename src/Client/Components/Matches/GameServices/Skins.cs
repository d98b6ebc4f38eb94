namespace Components.GameServices;

/// <summary>The look of somebody's dice.</summary>
public interface IDiceSpriteProvider
{
    /// <param name="index">The face's value less 1.</param>
    Sprite this[int index] { get; }

    /// <summary>The same look on a die that rolls.</summary>
    DieSkin Skin { get; }
}

public interface INamedDiceProvider : IDiceSpriteProvider
{
    /// <summary>What the server calls the skin.</summary>
    string? Name { get; set; }
}

/// <summary>The look of somebody's cup.</summary>
public interface ICupProvider
{
    CupData CupData { get; }
}

public interface INamedCupProvider : ICupProvider
{
    /// <inheritdoc cref="INamedDiceProvider.Name"/>
    string? Name { set; }
}

/// <summary>A cup is drawn in two parts, with the dice between them.</summary>
/// <param name="backgroundPosition">Where the part behind the dice lies.</param>
public sealed class CupData(Node backgroundPosition, Image background, Node foregroundPosition, Image foreground) : Component
{
    public Node BackgroundPosition => backgroundPosition;
    public Image Background => background;
    public Node ForegroundPosition => foregroundPosition;
    public Image Foreground => foreground;
}

/// <summary>A cup as the catalogue describes it. Both parts are drawn on one canvas and turn about the middle of the rim.</summary>
public sealed class CupSkin : BlueprintView
{
    private static readonly Vector2 _canvas = new(320, 360);

    protected override void Build(Blueprint blueprint)
    {
        var rim = new Vector2(blueprint.Value("pivotX", 160f) / _canvas.X, 1 - blueprint.Value("pivotY", 74f) / _canvas.Y);
        var (back, front) = (Part("Background"), Part("Foreground"));
        Node.Add(new CupData(back, back.Need<Image>(), front, front.Need<Image>()));

        Node Part(string name)
        {
            var part = Node.Child(name);
            part.Pivot = rim;
            part.Picture(blueprint.Picture(name));
            return part;
        }
    }
}
