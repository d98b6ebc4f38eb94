namespace Components.Collection;

/// <summary>One die or cup as a card, in the colours of its rarity.</summary>
public sealed class CollectionItemView
{
    public const float Width = 332;
    public const float Height = 462;

    private readonly Image _card;
    private readonly Image _frame;
    private readonly Image _glow;
    private readonly Image _window;
    private readonly Label _name;
    private readonly AdvancedSpriteLoader _preview;
    private readonly Tone _tone;
    private readonly Node _isSelectedObj;
    private readonly Label _selected;
    private readonly Node _select;
    private readonly Node _padlock;
    private readonly Bar _currentProgress;
    private readonly Label _counted;
    private readonly Node _isRecentObj;

    public CollectionItemView(Node node)
    {
        Node = node;
        node.Add<AnimatedButton>();
        Button = node.Need<Button>();
        Button.Clicked += () => OnClicked?.Invoke(Id);
        node.Add(new PlaySoundComponent(Sounds.ButtonClick));

        _glow = node.Child("Glow").Centre(600, 660).Panel(Plates.Glow);
        var card = node.Child("Card").Fill();
        _card = card.Panel(Plates.Card(Ramp.Blue, 38));
        _frame = card.Child("Frame").Fill(-5).Panel(CollectionPlates.Selected);
        _name = card.Child("Name").Place(16, 14, Width - 32, 52).Label("", Ramp.Blue.Text(34));
        var window = card.Child("Window").Place(14, 66, 304, 312);
        _window = window.Panel(Plates.CardWindow(isOwned: true, 26));
        window.Child("Light").Centre(280, 280).Panel(Plates.Glow).Alpha = 0.5f;
        var picture = window.Child("Preview").Centre(236, 236);
        _preview = picture.LoadedPicture();
        _preview.DefaultAssetName = ItemStage.AnyItem;
        _tone = _preview.TargetImage.Node.Add<Tone>();

        _isSelectedObj = card.Child("Selected").Fasten(Anchors.Bottom, 0, 42, Width - 40, 60);
        _selected = _isSelectedObj.Child("Text").Fill().Term(Captions.Collection.Selected, Ramp.Blue.Text(38));
        var check = _isSelectedObj.Child("Check").Centre(64, 64, 140, 322);
        check.Panel(LobbyPlates.Check);
        check.Child("Sign").Fill(11).Picture(Art.Icons.Check);

        _select = card.Child("Select").Fasten(Anchors.Bottom, 0, 46, 288, 56);
        _select.Panel(Plates.Button(Ramp.Cream, 7, 22));
        _select.Child("Text").Fill(14, 0, 14, 4).Term(Captions.Collection.Select, Ramp.Cream.Text(33));

        _padlock = window.Child("Padlock").Fasten(Anchors.TopRight, -34, -36, 64, 64);
        _padlock.Picture(Art.Icons.Padlock);
        _currentProgress = card.Child("Progress").Fasten(Anchors.Bottom, 0, 42, 288, 48).Add(new Bar(Ramp.Blue));
        _counted = _currentProgress.Counts(Art.Chests.Parts);

        _isRecentObj = card.Child("Recent").Fasten(Anchors.TopLeft, 54, -92, 118, 54);
        _isRecentObj.Angle = 6;
        _isRecentObj.Panel(LobbyPlates.Tag);
        _isRecentObj.Child("Text").Fill(10, 0, 10, 4).Term(Captions.Collection.New, Ramp.Coral.Text(28));
    }

    public event Action<int>? OnClicked;

    public Node Node { get; }
    public Button Button { get; }
    public int Id { get; private set; }

    public void UpdateView(CollectionItem item)
    {
        Id = item.Id;
        var ramp = Rarity.Of(item.Rarity);
        var state = item.State;
        _card.Sprite = Plates.Card(ramp, 38);
        _name.Style = ramp.Text(_name.Size);
        _selected.Style = ramp.Text(_selected.Size);
        _currentProgress.Ramp = ramp;
        _name.Term(item.Name);
        _preview.AssetName = item.Preview;
        // What nobody has found a part of has no colour yet.
        _tone.Grey = state == CollectionItemState.Locked && item.CurrentProgress == 0 ? 1 : 0;
        _window.Sprite = Plates.CardWindow(state != CollectionItemState.Locked, 26);
        _frame.Shown = _glow.Shown = _isSelectedObj.Active = state == CollectionItemState.Selected;
        _select.Active = state == CollectionItemState.Unlocked;
        _padlock.Active = _currentProgress.Node.Active = state == CollectionItemState.Locked;
        _currentProgress.Progress = item.TotalProgress > 0 ? (float)item.CurrentProgress / item.TotalProgress : 0;
        _currentProgress.Label.Text = $"{item.CurrentProgress:00}/{item.TotalProgress:00}";
        _counted.Term(item.RarityType is RarityType.Unique or RarityType.VIP ? Captions.Collection.Prize : Captions.Collection.Parts);
        _isRecentObj.Active = item.IsRecent.Value;
        Button.Interactable = state != CollectionItemState.Selected || item.Rarity != CollectionItem.DefaultRarity;
    }
}

/// <summary>Three cards side by side.</summary>
/// <param name="onClicked">Told with the item's id.</param>
public sealed class CollectionItemGroupView(Action<int> onClicked) : ScrollItem
{
    private const float Distance = 342;

    public IReadOnlyList<CollectionItemView> Views { get; private set; } = [];

    protected override void Joined()
    {
        base.Joined();
        Views = [.. Enumerable.Range(0, CollectionModel.CountInRow).Select(i => new CollectionItemView(
            Node.Child($"Item{i}").Centre(CollectionItemView.Width, CollectionItemView.Height, (i - 1) * Distance)))];
        foreach (var view in Views)
            view.OnClicked += onClicked;
    }
}
