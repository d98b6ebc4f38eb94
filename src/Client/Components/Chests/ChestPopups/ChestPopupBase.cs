using Components.Chest;

namespace Components.ChestPopups;

/// <summary>What both popups about chests share: the chest in its light over the upper edge, its name, and what can be inside.</summary>
public class ChestPopupBase
{
    public const float Width = 920;

    private readonly AdvancedSpriteLoader _preview;
    private readonly Label _chestName;
    private readonly Image _window;
    private readonly Node _popup;
    private readonly Node _rays;
    private readonly Node _boxes;

    public ChestPopupBase(Node popup, Canvas canvas)
    {
        _popup = popup;
        _rays = canvas.Page.Child("Rays").Centre(1500, 1500);
        _rays.Rays();
        _rays.Index = 0;
        var window = popup.Child("Window").Place(28, 28, Width - 56, 330);
        _window = window.Panel(ChestPopupPlates.Window(Ramp.Blue));
        window.Child("Light").Centre(620, 330).Panel(Plates.Glow).Alpha = 0.55f;
        popup.Child("Shadow").Fasten(Anchors.Top, 0, -300, 380, 60).Panel(Plates.GroundShadow);
        _preview = popup.Child("Chest").Fasten(Anchors.Top, 0, -84, 420, 420).LoadedPicture();
        _preview.DefaultAssetName = ChestPictures.Any;
        _chestName = popup.Child("Ribbon").Fasten(Anchors.Top, 0, -362, 700, 104).Ribbon(Ramp.Coral, "", 58);
        popup.Child("Inside").Fasten(Anchors.Top, 0, -466, 760, 50).Term(Captions.Chest.Inside, Letters.Word);
        _boxes = popup.Child("Boxes").Fasten(Anchors.Top, 0, -624, Width - 88, 236);
        _boxes.Add(new Line { Gap = 20, Align = Align.Middle });
        CloseButton = popup.CloseButton().Sounding();
    }

    public PushButton CloseButton { get; }

    public float Height
    {
        set
        {
            _popup.SizeDelta = new Vector2(Width, value);
            _rays.Anchored = new Vector2(0, value / 2 - 110);
        }
    }

    public void SetChest(string kind, params object[] level)
    {
        _window.Sprite = ChestPopupPlates.Window(ChestPopupPlates.RampOf(kind));
        _preview.AssetName = ChestPictures.Of(kind);
        _chestName.Term(level.Length > 0 ? Captions.Chest.OfLevel : $"{kind} chest", level);
    }

    /// <summary>"Ready in" and the time.</summary>
    /// <param name="up">Its middle above the popup's foot.</param>
    protected static (Node Line, Label Time) Countdown(Node popup, float up)
    {
        var line = popup.Child("Timer").Fasten(Anchors.Bottom, 0, up, 760, 72);
        line.Add(new Line { Gap = 20, Align = Align.Middle });
        line.Child("ReadyIn").Centre(0, 60).Term(Captions.Chest.ReadyIn, Letters.Word).FitsContent = true;
        return (line, line.Child("Time").Centre(290, 68).TimerPill(40));
    }

    protected ChestPopupRewardInfoBox Box(RewardType type, float width = 264) => _boxes.Child($"{type}").Centre(width, 236).Add(new ChestPopupRewardInfoBox(type));
}

/// <summary>One kind of thing in a chest, and how much of it.</summary>
public sealed class ChestPopupRewardInfoBox(RewardType type) : Component
{
    private Label _countText = null!;

    /// <summary>Nothing hides the box.</summary>
    public void SetReward(string text)
    {
        Node.Active = text.Length > 0;
        _countText.Plain = text;
    }

    protected override void Joined()
    {
        var (picture, term) = type switch
        {
            RewardType.Chips => (Art.Icons.Chips, "chips"),
            RewardType.PowerDice => (Art.Icons.PowerDie, "power dice"),
            RewardType.Gold => (Art.Icons.Gold, "gold"),
            RewardType.VipPoints => (Art.Vip.Points, "vip_points"),
            _ => (Art.Chests.Parts, "parts"),
        };
        Node.Panel(Plates.Tile);
        Node.Child("Name").Fasten(Anchors.Top, 0, -34, Node.Size.X - 24, 44).Term(term, Letters.Caption.Sized(30));
        Node.Child("Picture").Centre(112, 112, 0, 8).Picture(picture);
        _countText = Node.Child("Count").Fasten(Anchors.Bottom, 0, 38, Node.Size.X - 24, 56).Label("", Letters.Number.Sized(46));
    }
}
