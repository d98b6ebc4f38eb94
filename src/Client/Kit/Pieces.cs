namespace Kit;

/// <summary>The kit's pieces, as a scene builds with them. Each stands on a node that is already placed.</summary>
public static class Pieces
{
    /// <summary>One of the game's texts; it follows the language.</summary>
    public static Label Term(this Node node, string key, TextStyle style, Fit fit = Fit.Line)
    {
        var label = node.Label("", style, fit);
        label.Term(key);
        return label;
    }

    /// <summary>A button with a caption by its key, or without one.</summary>
    public static PushButton PushButton(this Node node, Ramp ramp, string term, float size)
    {
        var button = node.Add(new PushButton(ramp, size));
        if (term.Length > 0)
            button.Label.Term(term);
        return button;
    }

    /// <summary>Enter presses it, too: for what most players do next.</summary>
    public static PushButton ByEnter(this PushButton button)
    {
        button.Button.Shortcut = Key.Enter;
        return button;
    }

    /// <summary>It takes chips, gold, money or a friend, and a double click on what leads to it must not.</summary>
    public static PushButton Costly(this PushButton button)
    {
        button.Button.IsCostly = true;
        return button;
    }

    /// <summary>The one thing to do next on a screen: green, and now and then a light runs over it.</summary>
    public static PushButton PrimaryButton(this Node node, string term, float size)
    {
        var button = node.Add(new PushButton(Ramp.Green, size) { Glints = true });
        button.Label.Term(term);
        return button;
    }

    /// <summary>A square button with a glyph: back, close, settings.</summary>
    public static PushButton RoundButton(this Node node, Ramp ramp, string picture) =>
        node.Add(new PushButton(ramp, radius: 0.36f * node.Size.Y)).With(picture);

    /// <summary>The coral cross that sits half outside a popup's upper right corner.</summary>
    public static PushButton CloseButton(this Node popup)
    {
        var corner = popup.Child("Close").Fasten(Anchors.TopRight, -24, -24, 92, 92);
        corner.IgnoresLayout = true;
        return corner.RoundButton(Ramp.Coral, Art.Icons.Close);
    }

    /// <summary>A title strip over the upper edge of a panel.</summary>
    public static Label Ribbon(this Node node, Ramp ramp, string term, float size)
    {
        node.Panel(Plates.Ribbon(ramp));
        var label = node.Child("Title").Fill(30, 0, 30, Math.Min(24, node.Size.Y * 0.3f) * 0.3f).Label("", ramp.Text(size));
        if (term.Length > 0)
            label.Term(term);
        return label;
    }

    /// <summary>A figure that plays one of its animations over and over, to pass the time.</summary>
    /// <param name="rate">Poses in a second, 0 for one in each frame.</param>
    public static Puppet Figure(this Node node, string file, string animation, int rate = Puppet.QuietRate)
    {
        var figure = node.Add(new Puppet { File = file, Rate = rate });
        figure.Play(animation, loop: true);
        return figure;
    }

    /// <summary>Eight brass beads that turn while something is awaited.</summary>
    public static Puppet Spinner(this Node node) => node.Figure(Figures.Spinner.File, Figures.Spinner.Spin, rate: 0);

    /// <summary>Light that turns slowly behind a prize.</summary>
    public static Image Rays(this Node node)
    {
        node.TurnBy(360, 60).Ease(Ease.Linear).Loop(Tween.Endless);
        return node.Panel(Plates.Rays);
    }

    /// <summary>A word between two lines that parts a sheet into two.</summary>
    public static Label Divider(this Node node, string term)
    {
        var (height, width) = (node.Size.Y, node.Size.X);
        var line = (width - 140) / 2;
        node.Child("LeftLine").Place(0, height / 2 - 2, line, 4).Panel(Plates.Divider);
        node.Child("RightLine").Place(width - line, height / 2 - 2, line, 4).Panel(Plates.Divider);
        return node.Child("Word").Centre(120, height).Term(term, Letters.Word);
    }

    /// <summary>A small pill for a running time, with the stopwatch at its left end.</summary>
    public static Label TimerPill(this Node node, float size = 32)
    {
        var height = node.Size.Y;
        node.Panel(Plates.TimerPill);
        node.Child("Stopwatch").Fasten(Anchors.Left, height * 0.52f, 0, height * 1.02f, height * 1.02f).Picture(Art.Icons.Timer);
        var label = node.Child("Time").Fill(left: height * 1.05f, right: 16).Label("", Letters.NumberOnDark.Sized(size));
        label.FixedDigits = true;
        return label;
    }

    /// <summary>A speech bubble, with room for the text inside.</summary>
    public static Label Bubble(this Node node, TextStyle style, float beak = 0.15f)
    {
        node.Panel(Plates.Bubble(beak));
        return node.Child("Text").Fill(28, 14, 28, 16).Label("", style, Fit.Wrap);
    }

    /// <summary>The tint behind a popup. It stops presses; what a press on it means is the popup's business.</summary>
    public static Button Dim(this Node node, Colour? colour = null)
    {
        node.Fill();
        if (colour is { } plain)
            node.Panel(plain);
        else
            node.Panel(Plates.Dim);
        return node.Add<Button>();
    }
}
