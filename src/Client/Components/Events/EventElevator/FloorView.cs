namespace Components.Events.Elevator;

/// <summary>A floor of the hotel: its number, and the prize that waits on it.</summary>
/// <param name="paper">Its wallpaper.</param>
public sealed class FloorView(Sprite paper) : Component
{
    private const double CheckDelay = 0.15;
    private const double ShineDelay = 0.2;

    private Image _window = null!;
    private Group _reward = null!;
    private RewardPicture _picture = null!;
    private Label _counter = null!;
    private Label _level = null!;
    private Node _check = null!;
    private Shine _shine = null!;

    public void Setup(int level, IReward reward)
    {
        _level.Number(level);
        _counter.Text = $"x{reward.Value}";
        _picture.Show(reward);
    }

    /// <summary>The prize is taken.</summary>
    public void SetReached(bool reached)
    {
        _window.Sprite = reached ? ElevatorPlates.UsedWindow : ElevatorPlates.Window;
        _reward.Alpha = reached ? 0.72f : 1;
        // The mark stands on the count's place.
        (_check.Active, _counter.Node.Active) = (reached, !reached);
    }

    /// <summary>The lift has come, and the prize is the player's.</summary>
    public void Collect()
    {
        var prize = _reward.Node;
        new Timeline()
            .At(0, prize.ScaleTo(1.15f, 0.15).Ease(Ease.OutQuad))
            .At(0.15, prize.ScaleTo(1, 0.15).Ease(Ease.InQuad))
            .Call(CheckDelay, () => SetReached(true))
            .At(CheckDelay, _check.ScaleTo(1, 0.25).From(new Vector2(0.2f)).Ease(Ease.OutBack))
            .Call(ShineDelay, () => _shine.Play())
            .On(Node);
    }

    protected override void Joined()
    {
        Node.Child("Wall").Fill(-ElevatorPlates.Wings, 0, -ElevatorPlates.Wings, 0).Panel(paper);
        var badge = Node.Child("Level").Place(426, 30, 88, 88);
        badge.Panel(Plates.Badge(Ramp.Gold));
        _level = badge.Child("Number").Fill(4, 0, 4, 6).Label("", Ramp.Gold.Text(50));
        var frame = Node.Child("Prize").Place(560, 34, 330, 232);
        frame.Panel(ElevatorPlates.Frame);
        _window = frame.Child("Window").Fill(12, 12, 12, 6).Panel(ElevatorPlates.Window);
        _shine = _window.Node.Add(new Shine());
        _reward = frame.Child("Reward").Fill().Add<Group>();
        _picture = _reward.Node.Child("Picture").Place(68, 38, 144, 144).Add<RewardPicture>();
        _counter = _reward.Node.Child("Count").Place(120, 154, 190, 62).Label("", Ramp.Orange.Text(46));
        _counter.Align = Align.Right;
        _check = frame.Child("Check").Place(260, 176, 92, 92);
        _check.Panel(Plates.Badge(Ramp.Green));
        _check.Child("Sign").Centre(60, 60).Picture(Art.Icons.Check);
        SetReached(false);
    }
}
