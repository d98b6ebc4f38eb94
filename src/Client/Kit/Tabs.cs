namespace Kit;

/// <summary>Several tabs in one track; the chosen one is a gold button in it.</summary>
public sealed class Tabs(params string[] terms) : Component
{
    private readonly List<Label> _labels = [];
    private Node _chosen = null!;
    private Tween? _slide;

    /// <summary>On a tab's corner, for what is new behind it.</summary>
    public IReadOnlyList<Badge> Badges { get; private set; } = [];

    public Live<int> Selected { get; } = new(0);

    /// <summary>A picture before each caption, or none at all.</summary>
    public IReadOnlyList<string> Pictures { get; init; } = [];
    public float TextSize { get; init; } = 38;

    protected override void Joined()
    {
        Node.Panel(Plates.TabTrack);
        var width = Node.Size.X / terms.Length;
        _chosen = Node.Child("Chosen");
        _chosen.Anchors = new Anchors(0, 0, 0, 1);
        _chosen.SizeDelta = new Vector2(width - 12, -20);
        _chosen.Panel(Plates.Button(Ramp.Gold, 8, Node.Size.Y / 2 - 10));
        foreach (var (index, term) in terms.Index())
        {
            var tab = Node.Child($"Tab{index}").Fasten(Anchors.Left, width * (index + 0.5f), 0, width, Node.Size.Y);
            var button = tab.Add<Button>();
            button.Clicked += () => Selected.Value = index;
            var label = Caption(tab, term, Pictures.ElementAtOrDefault(index));
            _labels.Add(label);
            button.Look.Subscribe(look =>
            {
                if (index != Selected.Value)
                    label.Colour = look is ButtonLook.Hovered or ButtonLook.Pressed ? Colour.White : Ink.Lilac;
            });
        }
        // Over the chosen one's button, too.
        Badges = [.. terms.Select((_, index) => Badge.On(Node.Child($"New{index}").Fasten(Anchors.Left, width * (index + 0.5f), 0, width, Node.Size.Y)))];
        Selected.Subscribe(Show);
    }

    private Label Caption(Node tab, string term, string? picture)
    {
        if (picture == null)
            return tab.Child("Caption").Fill(22, 0, 22, 6).Term(term, Letters.CaptionOnDark.Sized(TextSize));
        tab.Add(new Line { Gap = 12, Align = Align.Middle, Padding = new Sides(0, 0, 0, 6) });
        tab.Child("Picture").Centre(1.6f * TextSize, 1.6f * TextSize).Picture(picture);
        var label = tab.Child("Caption").Centre(0, 0).Term(term, Letters.CaptionOnDark.Sized(TextSize));
        (label.FitsContent, label.MaxWidth) = (true, tab.Size.X - 1.6f * TextSize - 12 - 60);
        return label;
    }

    private void Show(int selected)
    {
        var width = Node.Size.X / terms.Length;
        var place = new Vector2(width * (selected + 0.5f), 4);
        _slide?.Stop();
        if (Node.IsAwake && Node.IsSeen)
            _slide = _chosen.MoveTo(place, 0.18).Ease(Ease.OutCubic);
        else
            _chosen.Anchored = place;
        foreach (var (index, label) in _labels.Index())
            label.Style = index == selected ? Ramp.Gold.Text(TextSize) : Letters.CaptionOnDark.Sized(TextSize);
    }
}
