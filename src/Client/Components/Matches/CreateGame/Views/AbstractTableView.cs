namespace Components.CreateGame;

/// <summary>A table as a card: its picture and name, what a match there may bring, the entry, and the way to play.</summary>
public abstract class AbstractTableView : Component
{
    public const float Width = 752;
    public const float Height = 1067;

    protected const float FieldsLeft = 46;
    protected const float FieldsWidth = Width - 2 * FieldsLeft;
    protected const float FieldsTop = 536;
    protected const float FieldsHeight = 224;

    private readonly List<TableRewardView> _rewards = [];
    private Prefs _prefs = null!;
    private IIconsSpriteProvider _icons = null!;
    private AdvancedSpriteLoader _iconLoader = null!;
    private Label _title = null!;
    private Label _betLabel = null!;
    private LockerView _lockedBannerView = null!;
    private Group _aside = null!;
    private Shine _glint = null!;
    private bool _isUnlocked;
    private bool _initiallyUnlocked;

    public PushButton PlayButton { get; private set; } = null!;
    public PushButton InfoButton { get; private set; } = null!;

    /// <summary>Covers the card while another one is in the middle; a press on it asks for this one.</summary>
    public Button AsideButton { get; private set; } = null!;
    public DistanceEffectItemView DistanceEffect { get; private set; } = null!;

    /// <summary>The upper edge of the info button, in the window.</summary>
    public Vector2 InfoWorldPosition => InfoButton.Node.ToWorld(new Vector2(0, InfoButton.Node.Rect.Max.Y));

    /// <summary>Under it stands that the player has seen the table open.</summary>
    public string TableStorageKey { get; private set; } = "";

    public bool IsInMiddle
    {
        set
        {
            _aside.TakesInput = !value;
            if (value)
                _glint.Play(restart: false);
            else
                _glint.Stop();
        }
    }

    /// <summary>In the storage key: tables of different games with one bet open each for itself.</summary>
    protected abstract string Mode { get; }

    /// <summary>As large as what a match there may bring and what it costs, together.</summary>
    public Node Stakes { get; private set; } = null!;

    /// <summary>Where the rewards stand.</summary>
    protected abstract Node RewardsParent { get; }

    /// <summary>All that a table at which nothing is at stake doesn't have.</summary>
    protected Node DefaultInfoContent { get; private set; } = null!;

    [Inject]
    public void Construct(Prefs prefs, IIconsSpriteProvider icons) => (_prefs, _icons) = (prefs, icons);

    /// <summary>A table that opens at a level is shown locked until <see cref="Unlock"/> has opened it.</summary>
    public virtual void UpdateView(AbstractTable table)
    {
        _iconLoader.AssetName = table.Preview;
        _title.Term(table.Name);
        _betLabel.Text = $"{GameLoop.Current.Terms.Text(Captions.Creation.Entry)} {table.Bet}";
        TableStorageKey = string.Format(PersistentStorageKeys.BetSeen, table.Bet, Mode);

        _initiallyUnlocked = table.Level < 2;
        _isUnlocked = !table.IsLocked;
        _lockedBannerView.SetUnlockAtLevelCondition(table.Level);
        _lockedBannerView.SetLocked(!_initiallyUnlocked, animate: false);
        PlayButton.Node.Active = DefaultInfoContent.Active = InfoButton.Interactable = _isUnlocked;
    }

    public void SetRewards(IReadOnlyList<Reward> rewards)
    {
        foreach (var view in _rewards)
            view.Node.Destroy();
        _rewards.Clear();
        foreach (var reward in rewards)
        {
            var view = RewardsParent.Child($"{reward.RewardType}").Add<TableRewardView>();
            view.SetRewardWithProvider(_icons, reward);
            _rewards.Add(view);
        }
    }

    /// <summary>The rewards are of the same kinds as before.</summary>
    public void UpdateRewardValues(IReadOnlyList<Reward> rewards)
    {
        foreach (var reward in rewards)
            _rewards.Find(view => view.RewardType == reward.RewardType)?.UpdateValue(reward);
    }

    /// <summary>Opens the lock of a table that the player may use. He sees it happen once.</summary>
    public void Unlock()
    {
        if (!_isUnlocked || _initiallyUnlocked)
            return;
        _lockedBannerView.SetLocked(false, animate: _prefs.Int(TableStorageKey) == 0);
        _prefs.Set(TableStorageKey, 1);
    }

    protected override void Joined()
    {
        Node.Centre(Width, Height);
        Node.Panel(Plates.Cream);

        var picture = Node.Child("Picture").Place(34, 34, Width - 68, 412);
        picture.Panel(CreationPlates.PictureGround);
        var window = picture.Child("Window").Fill();
        window.Add(new Clip { Radius = 23 });
        _iconLoader = window.LoadedPicture();
        _iconLoader.TargetImage.Covers = true;
        picture.Child("Rim").Fill().Panel(CreationPlates.PictureRim);
        InfoButton = Node.Child("Info").Place(619, 46, 88, 88).RoundButton(Ramp.Blue, Art.Lobby.Info).Sounding();
        _title = Node.Child("Name").Place(68, 404, 616, 96).Ribbon(Ramp.Coral, "", 57);

        Stakes = Node.Child("Stakes").Place(FieldsLeft, FieldsTop, FieldsWidth, 774 + 70 - FieldsTop);
        DefaultInfoContent = Node.Child("Facts").Fill();
        BuildInfo(DefaultInfoContent);
        var entry = DefaultInfoContent.Child("Entry").Place(FieldsLeft, 774, FieldsWidth, 70);
        entry.Add(new Line { Gap = 16, Align = Align.Middle });
        _betLabel = entry.Child("Bet").Centre(0, 70).Label("", Letters.Number.Sized(50));
        (_betLabel.UpperCase, _betLabel.FitsContent) = (true, true);
        entry.Child("Chip").Centre(58, 58).Picture(Art.Icons.Chips);

        PlayButton = Node.Child("Play").Place(68, 862, 616, 150).PrimaryButton(Captions.Lobby.Play, 80).Sounding().ByEnter().Costly();
        PlayButton.Label.UpperCase = true;
        _glint = PlayButton.Node.Below<Shine>().Single();

        var cover = Node.Child("Lock").Fill(16);
        cover.Panel(Plates.Shade(40));
        _lockedBannerView = cover.Lock(cover.Child("Padlock").Place(200, 470, 320, 320), cover.Child("Level").Place(30, 770, 660, 90), CreationPlates.Locked);
        var aside = Node.Child("Aside").Fill(-4);
        aside.Panel(CreationPlates.Aside);
        AsideButton = aside.Add<Button>();
        _aside = aside.Add<Group>();
        DistanceEffect = Node.Add(new DistanceEffectItemView(_aside));
    }

    /// <summary>Builds what stands between the name and the entry.</summary>
    protected abstract void BuildInfo(Node content);

    /// <summary>A field with a heading, and a column or a row for what it tells.</summary>
    protected static Node Field(Node content, string name, string caption, float left, float width, bool isColumn = true)
    {
        var field = content.Child(name).Place(left, FieldsTop, width, FieldsHeight);
        field.Panel(CreationPlates.Field);
        field.Child("Caption").Place(12, 8, width - 24, 46).Term(caption, CreationPlates.FieldTitle);
        var rows = field.Child("Rows").Fill(22, isColumn ? 50 : 56, 10, 20);
        rows.Add(new Line { IsColumn = isColumn, Gap = isColumn ? 2 : 44, Align = isColumn ? Align.Left : Align.Middle });
        return rows;
    }
}
