namespace Components.CreateGame;

/// <summary>One thing that a match at a table may bring.</summary>
public sealed class TableRewardView : Component
{
    public const float Height = 68;

    private Image _icon = null!;
    private Label _counter = null!;
    private Node _ends = null!;

    public RewardType RewardType { get; private set; }

    /// <summary>A picture that can't be had leaves its place empty.</summary>
    public void SetRewardWithProvider(IIconsSpriteProvider provider, Reward reward)
    {
        RewardType = reward.RewardType;
        _ends.Active = RewardType == RewardType.Fp;
        provider.SetIconMini(_icon, reward.RewardType, Life).Detach();
        UpdateValue(reward);
    }

    public void UpdateValue(Reward reward) => _counter.Text = reward.Name ?? "";

    protected override void Joined()
    {
        Node.Add(new Line { Gap = 16, FitsContent = true });
        _icon = Node.Child("Icon").Centre(Height, Height).Picture((Sprite?)null);
        _counter = Node.Child("Value").Centre(0, Height).Label("", Letters.Number.Sized(46));
        _counter.FitsContent = true;

        // Season points come after a defeat, too; below the numbers stands which is which.
        _ends = Node.Child("Ends").Fasten(Anchors.BottomLeft, 146, -4, 240, 30);
        _ends.IgnoresLayout = true;
        _ends.Add(new Line { Gap = 8, Align = Align.Middle });
        foreach (var (end, colour) in new[] { (Captions.Creation.Win, Ink.WonOnCream), (Captions.Creation.Loss, Ink.LostOnCream) })
            _ends.Child("End").Centre(0, 28).Term(end, Letters.Caption.Sized(26.5f).In(colour), Fit.None).FitsContent = true;
        _ends.Active = false;
    }
}
