namespace Components.FreeRewardPopup;

public sealed class FreeRewardPopupView : Component
{
    private const float StepHeight = 158;

    public required Label CallToActionText { get; init; }
    public required Node BottomTimer { get; init; }
    public required Label TimerText { get; init; }
    public required Node Content { get; init; }
    public required PushButton CloseButton { get; init; }

    public event Action? Collected;

    public void ShowTimer(int seconds) => TimerText.Plain = TimeSpan.FromSeconds(seconds).TimerTextFormatter();

    public void SetTimerActivity(bool isRunning) => (BottomTimer.Active, CallToActionText.Node.Active) = (isRunning, !isRunning);

    public void Show(IReadOnlyList<FreeReward> rewards)
    {
        foreach (var old in Content.Children.ToArray())
            old.Destroy();
        // A way joins the steps, green as far as the player has come.
        var ways = rewards.Skip(1).Select((_, index) => Content.Child("Way").Place(50, (index + 0.5f) * StepHeight, 14, StepHeight).Panel(GiftPlates.Way)).ToArray();
        foreach (var (index, reward) in rewards.Index())
        {
            var item = Content.Child($"Step{index}").Place(0, index * StepHeight, Content.Size.X, StepHeight - 14).Add(new FreeRewardItemView(reward, index + 1, ways.ElementAtOrDefault(index)));
            item.Button.Clicked += () => Collected?.Invoke();
        }
    }
}

/// <summary>One step: its number or a check, what it brings, and the button for the next one.</summary>
/// <param name="way">Leads to the next one.</param>
public sealed class FreeRewardItemView(FreeReward reward, int number, Image? way) : Component
{
    private readonly CompositeDisposable _watching = [];
    private Image _sign = null!;
    private Label _number = null!;
    private Node _check = null!;
    private Image _tile = null!;
    private Group _reward = null!;
    private Label _collected = null!;

    public PushButton Button { get; private set; } = null!;

    protected override void Joined()
    {
        var (width, height) = (Node.Size.X, Node.Size.Y);
        var tile = Node.Child("Tile").Place(120, 0, width - 126, height);
        _tile = tile.Panel(Plates.Tile);
        var content = tile.Child("Reward").Fill();
        _reward = content.Add<Group>();
        var isDice = reward.RewardType == RewardType.PowerDice;
        content.Child("Icon").Place(36, height / 2 - 54, 108, 108).Picture(isDice ? Art.Icons.PowerDie : Art.Icons.Chips);
        var amount = content.Child("Amount").Place(166, 16, 230, 70).Label("", Letters.Number.Sized(56));
        (amount.Plain, amount.Align) = (reward.Value.ToString(), Align.Left);
        var kind = !isDice ? Captions.Gifts.Chips : reward.Value == 1 ? Captions.Gifts.PowerDie : Captions.Gifts.PowerDice;
        content.Child("Kind").Place(166, 82, 230, 44).Term(kind, Letters.Caption.Sized(30)).Align = Align.Left;

        Button = tile.Child("Collect").Fasten(Anchors.Right, -164, 4, 280, 92).Add(new PushButton(Ramp.Green, 38)).With(Art.Icons.Advert).Sounding();
        Button.Label.Term(Captions.Gifts.Collect);
        _collected = tile.Child("Collected").Fasten(Anchors.Right, -164, 0, 290, 60).Term(Captions.Gifts.Collected, Letters.Heading.Sized(38).In(Ink.WonOnCream));

        var sign = Node.Child("Sign").Place(16, height / 2 - 41, 82, 82);
        _sign = sign.Panel(LobbyPlates.CheckPlace);
        _number = sign.Child("Number").Fill(0, 0, 0, 4).Label("", Letters.Number.Sized(44));
        _number.Plain = number.ToString();
        _check = sign.Child("Check").Centre(54, 54);
        _check.Picture(Art.Icons.Check);
        _watching.Add(reward.RewardState.Subscribe(SetRewardState));
    }

    protected override void Destroyed() => _watching.Dispose();

    private void SetRewardState(RewardState state)
    {
        var isCollected = state == RewardState.Collected;
        Button.Node.Active = !isCollected;
        Button.Interactable = state == RewardState.Ready;
        _collected.Node.Active = _check.Active = isCollected;
        _number.Node.Active = !isCollected;
        if (way != null)
            way.Sprite = isCollected ? GiftPlates.WayDone : GiftPlates.Way;
        _reward.Alpha = isCollected ? 0.5f : 1;
        _tile.Sprite = state == RewardState.Ready ? GiftPlates.Ready : Plates.Tile;
        _sign.Sprite = isCollected ? LobbyPlates.Check : state == RewardState.Ready ? GiftPlates.Next : LobbyPlates.CheckPlace;
    }
}
