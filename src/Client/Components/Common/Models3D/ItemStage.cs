namespace Components.Common;

/// <summary>
/// A stage on which a die or a cup stands, larger than life, to be turned by the player. Where its body can't be had, its
/// picture stands there.
/// </summary>
public sealed class ItemStage : Component
{
    /// <summary>In place of a die or a cup whose picture can't be had.</summary>
    public const string AnyItem = "Shop/default_icon";

    private const double Patience = 5;

    // Leaned towards the viewer, so that one sees into a cup and three sides of a die.
    private static readonly Quaternion _cup = Quaternion.CreateFromYawPitchRoll(0.3f, 0.42f, 0.1f);
    private static readonly Quaternion _die = Engine.Die.Resting(5, 28, 48);

    private readonly CollectionPreviewItemProvider _itemProvider = new();
    private DiceSwitcher _diceSwitcher = null!;
    private AdvancedSpriteLoader _picture = null!;
    private Node _spinner = null!;
    private IDisposable? _limit;
    private string _preview = "";

    /// <param name="model">Address of the body.</param>
    /// <param name="preview">Address of the picture.</param>
    public void Show(string model, string preview)
    {
        Clear();
        _preview = preview;
        _spinner.Active = true;
        _itemProvider.AssetName = model;
        if (!_itemProvider.DidLoad)
            _limit = GameLoop.Current.Clock.After(Patience, ShowPicture);
    }

    /// <summary>The player has just got it: it whirls about and grows for a moment.</summary>
    /// <inheritdoc cref="DragReceiver.Whirl"/>
    public Tween Whirl(double rising, double whirling)
    {
        var item = _diceSwitcher.Node;
        return new Timeline()
            .At(0, _diceSwitcher.Whirl(rising, whirling))
            .At(rising, item.ScaleTo(1.2f, whirling / 2))
            .Then(item.ScaleTo(1, whirling / 2))
            .On(Node);
    }

    public void Clear()
    {
        _limit?.Dispose();
        _diceSwitcher.KillSequence();
        _itemProvider.Release();
        _picture.Release();
        _spinner.Active = false;
    }

    protected override void Joined()
    {
        var (width, height) = (Node.Size.X, Node.Size.Y);
        Node.Child("Stage").Fasten(Anchors.Bottom, 0, 0.09f * height, width, 0.24f * width).Picture(Art.Stage);
        Node.Child("Light").Centre(1.2f * width, 1.2f * width, 0, 0.06f * height).Panel(Plates.Glow).Alpha = 0.55f;
        var place = Node.Child("Item").Fasten(Anchors.Top, 0, -0.49f * height, 1.08f * width, 1.08f * width);
        _picture = place.Child("Picture").Fill(0.1f * width).LoadedPicture();
        _picture.DefaultAssetName = AnyItem;
        _spinner = place.Child("Loader").Centre(150, 150).Spinner().Node;
        _diceSwitcher = place.Child("Turning").Fill().Add<DiceSwitcher>();
        _itemProvider.OnLoaded += Put;
        _itemProvider.OnFailed += ShowPicture;
        _spinner.Active = false;
    }

    protected override void Destroyed() => Clear();

    /// <summary>A body that comes later takes its place.</summary>
    private void ShowPicture()
    {
        _limit?.Dispose();
        _spinner.Active = false;
        _picture.AssetName = _preview;
    }

    private void Put(Node item)
    {
        _limit?.Dispose();
        _spinner.Active = false;
        _picture.Release();
        _diceSwitcher.SetDice(item);
        item.Fill();
        item.Get<Body>()!.Turn = item.Get<CupModel>() == null ? _die : _cup;
        item.ScaleTo(1, 0.35).From(new Vector2(0.6f)).Ease(Ease.OutBack);
    }
}
