namespace Components.BattlePass;

/// <summary>A level of the track: its ground with a free and a golden half, its number, and what it brings.</summary>
public sealed class BPScrollRewardLineView
{
    public const float Width = 1032;
    public const float Height = 192;

    private const float Gap = 20;
    private const float FreeMiddle = -283;
    private const float GoldenMiddle = 283;

    private readonly Image _ground;
    private readonly Image _flash;
    private readonly Image _mark;
    private readonly Label _level;
    private readonly List<BPRewardItemView> _items = [];

    /// <param name="ground">Lies below the way through the levels, and <paramref name="front"/> above it.</param>
    public BPScrollRewardLineView(Node ground, Node front, BattlePassRewardRow row, Action<BPRewardItemView> clicked)
    {
        (Ground, Front, Row) = (ground, front, row);
        _ground = ground.Panel(SeasonPlates.Locked);
        _flash = ground.Child("Flash").Fill(4).Panel(SeasonPlates.Flash);
        _flash.Alpha = 0;
        var mark = front.Child("Mark").Centre(116, 116);
        _mark = mark.Panel(SeasonPlates.LockedMark);
        _level = mark.Child("Level").Fill(14, 0, 14, 4).Label("", Ramp.Dark.Text(46));
        _level.Number(row.Level);
        Fill(row.FreeRewards, FreeMiddle, clicked);
        Fill(row.GoldRewards, GoldenMiddle, clicked);
    }

    public Node Ground { get; }
    public Node Front { get; }
    public BattlePassRewardRow Row { get; }
    public IReadOnlyList<BPRewardItemView> Items => _items;

    /// <summary>Far from the window it takes no part in anything.</summary>
    public bool Active
    {
        set => Ground.Active = Front.Active = value;
    }

    public bool IsLocked
    {
        set
        {
            _ground.Sprite = value ? SeasonPlates.Locked : SeasonPlates.Reached;
            _mark.Sprite = value ? SeasonPlates.LockedMark : SeasonPlates.ReachedMark;
            _level.Style = (value ? Ramp.Dark : Ramp.Gold).Text(46);
        }
    }

    /// <summary>It lights up, and its rewards jump from the middle outwards.</summary>
    public Tween Light()
    {
        var light = new Timeline().At(0, _flash.FadeTo(0, 0.35).FromLater(0.4f)).At(0, _mark.Node.ScaleTo(1, 0.3).FromLater(new Vector2(1.25f)).Ease(Ease.OutBack));
        foreach (var (order, item) in _items.OrderBy(item => Math.Abs(item.Node.Anchored.X)).Index())
            light.At(order * 0.05, item.Pop());
        return light.On(Front);
    }

    private void Fill(IReadOnlyList<BattlePassReward> rewards, float middle, Action<BPRewardItemView> clicked)
    {
        var width = rewards.Count > 1 ? 172f : 216;
        foreach (var (index, reward) in rewards.Index())
        {
            var place = middle + (index - (rewards.Count - 1) / 2f) * (width + Gap);
            var item = Front.Child($"Reward{reward.Id}").Centre(width, BPRewardItemView.Height, place, -1).Add(new BPRewardItemView(reward));
            item.Button.Clicked += () => clicked(item);
            _items.Add(item);
        }
    }
}
