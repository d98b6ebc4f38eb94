namespace Engine;

/// <summary>Short ways to give a node its looks.</summary>
public static class Building
{
    /// <summary>Shows a picture that comes with the game, "icons/gold".</summary>
    public static Image Picture(this Node node, string name, bool keepAspect = true) =>
        node.Add(new Image { Sprite = GameLoop.Current.Pictures[name], KeepAspect = keepAspect });

    public static Image Picture(this Node node, Sprite? sprite, bool keepAspect = true) =>
        node.Add(new Image { Sprite = sprite, KeepAspect = keepAspect });

    /// <summary>A panel or another drawn piece that fills the node's rectangle.</summary>
    public static Image Panel(this Node node, Sprite shape) => node.Add(new Image { Sprite = shape });

    public static Image Panel(this Node node, Colour colour) => node.Add(new Image { Sprite = Sprite.Plain, Colour = colour });

    public static Label Label(this Node node, string text, TextStyle style, Fit fit = Fit.Line) =>
        node.Add(new Label { Text = text, Style = style, Fit = fit });
}
