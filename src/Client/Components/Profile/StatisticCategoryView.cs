namespace Components.Profile;

/// <summary>One kind of match with what the player did in it, two facts in a row. Its node is as high as they need.</summary>
public sealed class StatisticCategoryView : Component
{
    private const float HeadHeight = 80;
    private const float FactWidth = 468;
    private const float FactHeight = 82;
    private const float Gap = 12;

    private readonly string _picture;
    private readonly string _title;
    private Label _heading = null!;
    private Node _line = null!;
    private readonly List<StatisticItemView> _views = [];
    private int _shown;

    public StatisticCategoryView(string picture, string title) => (_picture, _title) = (picture, title);

    public void Add(IStatisticItemModel fact)
    {
        if (_shown == _views.Count)
            _views.Add(new StatisticItemView(Node.Child("Fact").Place(
                _shown % 2 * (FactWidth + Gap), HeadHeight + _shown / 2 * (FactHeight + Gap), FactWidth, FactHeight)));
        _views[_shown++].SetData(fact);
        Resize();
    }

    /// <summary>The views stay for the next facts.</summary>
    public void Clear()
    {
        foreach (var view in _views)
            view.Hide();
        _shown = 0;
        Resize();
    }

    protected override void Joined()
    {
        Node.Child("Sign").Place(2, 0, 76, 76).Picture(_picture);
        _heading = Node.Child("Title").Place(92, 8, 860, 64).Term(_title, Letters.Heading.Sized(42));
        _heading.Align = Align.Left;
        _line = Node.Child("Line");
        _line.Panel(Plates.Divider);
        Resize();
    }

    private void Resize()
    {
        Node.Size = Node.Size with { Y = HeadHeight + (_shown + 1) / 2 * (FactHeight + Gap) };
        var start = 92 + _heading.TextSize.X + 20;
        _line.Place(start, 38, 2 * FactWidth + Gap - start, 4);
    }
}

public sealed class StatisticItemView
{
    private readonly Node _node;

    public StatisticItemView(Node node)
    {
        _node = node;
        node.Panel(LobbyPlates.Fact);
        DescriptionText = node.Child("Description").Fill(left: 26, right: 150).Label("", Letters.Caption.Sized(30));
        DescriptionText.Align = Align.Left;
        ValueText = node.Child("Value").Fill(left: 320, right: 24).Label("", Letters.Number.Sized(40));
        ValueText.Align = Align.Right;
    }

    public Label DescriptionText { get; }
    public Label ValueText { get; }

    public void SetData(IStatisticItemModel fact)
    {
        DescriptionText.Term(fact.Name);
        ValueText.Plain = fact.Value;
        _node.Active = true;
    }

    public void Hide() => _node.Active = false;
}
