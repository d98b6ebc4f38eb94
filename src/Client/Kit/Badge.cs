namespace Kit;

/// <summary>A small round sign on the upper right corner of its owner: a number, or a mark that something waits.</summary>
public sealed class Badge(Ramp? ramp = null, float height = 50) : Component
{
    private Label _label = null!;

    /// <summary>Hidden at an empty text.</summary>
    public string Text
    {
        get => _label.Text;
        set
        {
            _label.Plain = value;
            var pops = value.Length > 0 && !Node.Active;
            Node.Active = value.Length > 0;
            Node.SizeDelta = new Vector2(Math.Max(height, height * 0.5f + value.Length * height * 0.34f), height);
            if (pops && Node.IsAwake)
                Node.ScaleTo(1, 0.25).From(new Vector2(0.4f)).Ease(Ease.OutBack);
        }
    }

    public int Count
    {
        set => Text = value > 0 ? value > 99 ? "99+" : value.ToString() : "";
    }

    protected override void Joined()
    {
        Node.SizeDelta = new Vector2(height);
        Node.Panel(Plates.Badge(ramp ?? Ramp.Coral));
        _label = Node.Child("Text").Fill(4, 0, 4, height * 0.06f).Label("", new TextStyle(height * 0.58f, Weight.ExtraBold, Colour.White));
        Node.Active = false;
    }

    /// <summary>Puts one on the corner of its owner.</summary>
    public static Badge On(Node owner, Ramp? ramp = null, float height = 50)
    {
        var node = owner.Child("Badge");
        node.Anchors = Anchors.TopRight;
        node.Anchored = new Vector2(-8, -8);
        return node.Add(new Badge(ramp, height));
    }
}
