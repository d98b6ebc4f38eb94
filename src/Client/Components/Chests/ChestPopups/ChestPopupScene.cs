using Components.Chest;
using Components.Tutorials;

namespace Components.ChestPopups;

/// <summary>A chest whose clock runs, or one that is sold: what can be inside, and how to open it at once.</summary>
[Scene(SceneNames.Popup_Chest)]
public sealed class ChestPopupScene() : PopupScene(ChestPopupBase.Width, ChestPopupRewarded.Low)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        var view = new ChestPopupRewarded(popup, canvas);
        canvas.Node.Parent!.LetTutorialsPointAt(("OpenNow", () => view.OpenNowButton.Node));
        return new ChestPopupInstaller(view);
    }
}

/// <summary>The buttons of a chest in a slot, and those of one that is sold.</summary>
public sealed class ChestPopupRewarded : ChestPopupBase
{
    public const float Low = 1075;
    public const float High = 1315;

    private readonly Dictionary<RewardType, ChestPopupRewardInfoBox> _boxes = [];
    private readonly Node _guaranteedPartsContent;
    private readonly ItemsListView<GuaranteedPartView> _guaranteedParts;
    private readonly Node _chestSlotButtonsGroup;
    private readonly Node _storeButtonsGroup;
    private readonly Label _costForUnlockText;
    private readonly Node _timer;
    private readonly Label _timerText;
    private readonly Label _anotherFirst;
    private readonly Node _microPopupInfo;
    private Tween? _microPopup;

    public ChestPopupRewarded(Node popup, Canvas canvas) : base(popup, canvas)
    {
        foreach (var type in new[] { RewardType.Chips, RewardType.PowerDice, RewardType.Cards })
            _boxes.Add(type, Box(type));

        _guaranteedPartsContent = popup.Child("Guaranteed").Fasten(Anchors.Top, 0, -898, 820, 252);
        _guaranteedPartsContent.Panel(Plates.Sunken);
        _guaranteedPartsContent.Child("Title").Fasten(Anchors.Top, 0, -34, 700, 44).Term(Captions.Chest.Guaranteed, Letters.Caption.Sized(30));
        var parts = _guaranteedPartsContent.Child("Parts").Fill(0, 60, 0, 16);
        parts.Add(new Line { Gap = 40, Align = Align.Middle });
        _guaranteedParts = parts.Add(new ItemsListView<GuaranteedPartView>(parts, new Template<GuaranteedPartView>("Part", node => node.Add<GuaranteedPartView>())));

        _chestSlotButtonsGroup = popup.Child("SlotButtons").Fasten(Anchors.Bottom, 0, 152, 832, 138);
        SpeedUpButton = _chestSlotButtonsGroup.Child("SpeedUp").Place(0, 0, 404, 138).PushButton(Ramp.Blue, Captions.Chest.SpeedUp, 46).With(Art.Icons.Advert).Sounding();
        OpenNowButton = _chestSlotButtonsGroup.Child("OpenNow").Place(428, 0, 404, 138).PushButton(Ramp.Green, "", 42).Sounding(Sounds.ButtonPlasticClick).Costly();
        var face = OpenNowButton.Face;
        face.Child("Text").Fasten(Anchors.Top, 0, -42, 370, 56).Term(Captions.Chest.OpenNow, Ramp.Green.Text(42));
        var price = face.Child("Price").Fasten(Anchors.Bottom, 0, 42, 168, 54);
        price.Panel(ChestPopupPlates.Price);
        price.Child("Gold").Fasten(Anchors.Left, 30, 0, 58, 58).Picture(Art.Icons.Gold);
        _costForUnlockText = price.Child("Cost").Fill(left: 60, right: 14).Label("", Ramp.Green.Text(40));

        _storeButtonsGroup = popup.Child("StoreButtons").Fasten(Anchors.Bottom, 0, 152, 760, 138);
        BuyButton = _storeButtonsGroup.Child("Buy").Fill().PushButton(Ramp.Green, "", 62).Sounding(Sounds.ButtonPlasticClick);

        (_timer, _timerText) = Countdown(popup, 275);
        _anotherFirst = popup.Child("AnotherFirst").Fasten(Anchors.Bottom, 0, 275, 820, 72).Term(Captions.Chest.AnotherFirst, Letters.Word);

        _microPopupInfo = popup.Child("Sooner").Fasten(Anchors.Bottom, 0, 330, 660, 140);
        _microPopupInfo.Panel(Plates.Framed(Ramp.Green));
        _microPopupInfo.Child("Text").Fill(40, 20, 40, 20).Term(Captions.Chest.Sooner, Letters.Heading.Sized(42), Fit.Wrap);
        ResetAdvertisementPopup();
    }

    public PushButton SpeedUpButton { get; }
    public PushButton OpenNowButton { get; }
    public PushButton BuyButton { get; }

    public int CostForUnlock { set => _costForUnlockText.Number(value); }

    public bool PaidForMoney
    {
        set
        {
            _chestSlotButtonsGroup.Active = !value;
            _storeButtonsGroup.Active = value;
        }
    }

    /// <summary>Seconds; a chest in a slot whose clock doesn't run waits for another one.</summary>
    public int TimeLeft
    {
        set
        {
            _timer.Active = value > 0;
            _anotherFirst.Node.Active = value < 0;
            _timerText.Text = TimeSpan.FromSeconds(Math.Max(0, value)).TimerTextFormatter();
        }
    }

    public void SetReward(RewardType type, string text) => _boxes[type].SetReward(text);

    public void SetGuaranteedParts(IReadOnlyList<Protocol.Settings.GuaranteedParts> parts)
    {
        ResetAdvertisementPopup();
        Height = parts.Count > 0 ? High : Low;
        _guaranteedPartsContent.Active = parts.Count > 0;
        _guaranteedParts.SetupItems(parts.Count, part => part.Item.Show(parts[part.Index]));
    }

    public void SetInteractionsBlocked(bool blocked) => SpeedUpButton.Interactable = OpenNowButton.Interactable = BuyButton.Interactable = !blocked;

    /// <summary>Says that the advert has helped.</summary>
    public Tween ShowAdvertisementComplete()
    {
        ResetAdvertisementPopup();
        return _microPopup = _microPopupInfo.ScaleTo(1, 0.25).Ease(Ease.OutBack);
    }

    public void ResetAdvertisementPopup()
    {
        _microPopup?.Stop();
        _microPopupInfo.Scale = Vector2.Zero;
    }
}

/// <summary>So many parts of a rarity that are always inside.</summary>
public sealed class GuaranteedPartView : Component
{
    private const string RarityDefaultAssetName = "Rarity/common";

    private SpriteLoader _preview = null!;
    private Label _count = null!;
    private Label _rarity = null!;

    public void Show(Protocol.Settings.GuaranteedParts parts)
    {
        _preview.AssetName = "Rarity/" + parts.Rarity.ToLowerInvariant();
        _count.Number("x{0}", parts.Count);
        _rarity.Term(parts.Rarity);
        _rarity.Style = Letters.Caption.Sized(30).In(Rarity.Of(parts.Rarity).Lip);
    }

    protected override void Joined()
    {
        Node.Size = new Vector2(300, 160);
        _preview = Node.Child("Card").Fasten(Anchors.Left, 64, 0, 120, 150).SmallLoadedPicture();
        _preview.DefaultAssetName = RarityDefaultAssetName;
        _count = Node.Child("Count").Place(140, 26, 156, 60).Label("", Letters.Number.Sized(50));
        _rarity = Node.Child("Rarity").Place(140, 86, 156, 44).Label("", Letters.Caption.Sized(30));
        _count.Align = _rarity.Align = Align.Left;
        _rarity.UpperCase = true;
    }
}
