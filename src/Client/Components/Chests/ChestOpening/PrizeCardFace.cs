namespace Components.ChestOpening;

/// <summary>What a prize card shows: a name, a picture in its window, and below it how much.</summary>
public sealed class PrizeCardFace
{
    public const float Width = 280;
    public const float Height = 350;

    private readonly Image _frame;
    private readonly SpriteLoader _preview;
    private readonly Node _origin;
    private readonly SpriteLoader _originPreview;
    private readonly Node _parts;

    public PrizeCardFace(Node node)
    {
        _frame = node.Panel(Plates.Card(Ramp.Gold));
        Shine = node.Add(new Shine());
        TopText = node.Child("Name").Place(14, 16, Width - 28, 50).Label("", Ramp.Gold.Text(32));
        var window = node.Child("Window").Place(14, 70, 252, 206);
        window.Panel(Plates.CardWindow(isOwned: true));
        window.Child("Light").Centre(220, 196).Panel(Plates.Glow).Alpha = 0.6f;
        _preview = window.Child("Preview").Centre(176, 176).SmallLoadedPicture();
        _preview.DefaultAssetName = ItemStage.AnyItem;
        _origin = window.Child("Origin").Fasten(Anchors.BottomRight, -42, 42, 84, 84);
        _origin.Panel(ChestPlates.Origin);
        _originPreview = _origin.Child("Preview").Centre(66, 66).SmallLoadedPicture();
        _originPreview.DefaultAssetName = ItemStage.AnyItem;
        _origin.Active = false;
        BottomText = node.Child("Amount").Place(14, 280, Width - 28, 60).Label("", Ramp.Gold.Text(46));
        _parts = node.Child("Parts").Place(70, 280, 58, 58);
        _parts.Picture(Art.Chests.Parts);
        _parts.Active = false;
    }

    public Label TopText { get; }
    public Label BottomText { get; }
    public Shine Shine { get; }

    /// <summary>A small picture of what was found, where the card shows what is paid for it.</summary>
    public string? Origin
    {
        set
        {
            _origin.Active = value != null;
            _originPreview.AssetName = value;
        }
    }

    /// <summary>So many parts of what is shown: nobody shall think that he has got the whole.</summary>
    public bool CountsParts
    {
        set
        {
            _parts.Active = value;
            BottomText.Node.Place(value ? 132 : 14, 280, value ? Width - 170 : Width - 28, 60);
            BottomText.Align = value ? Align.Left : Align.Middle;
        }
    }

    /// <param name="term">The name's key.</param>
    /// <param name="picture">Its address; null where something else stands in the window.</param>
    public void Show(Ramp ramp, string term, string? picture, string amount)
    {
        _frame.Sprite = Plates.Card(ramp);
        TopText.Style = ramp.Text(TopText.Size);
        BottomText.Style = ramp.Text(BottomText.Size);
        TopText.Term(term);
        if (picture == null)
            _preview.Node.Active = false;
        _preview.AssetName = picture;
        BottomText.Plain = amount;
    }
}
