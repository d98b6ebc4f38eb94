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
