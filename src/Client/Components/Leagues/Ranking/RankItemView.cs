namespace Components.Ranking;

/// <summary>One league: its badge, its name, and its rewards.</summary>
/// <param name="isFirst">Nothing leads up to the lowest league.</param>
public sealed class RankItemView(bool isFirst) : Component
{
    private ILeagueViewConfigsProvider _leagues = null!;
    private IIconsSpriteProvider _icons = null!;
    private Image _leagueBackground = null!;
    private Image _leagueIcon = null!;
    private Label _leagueNameLabel = null!;
    private Node _rewardsParent = null!;

    public int LeagueId { get; private set; }

    [Inject]
    public void Initialize(ILeagueViewConfigsProvider leagues, IIconsSpriteProvider icons) => (_leagues, _icons) = (leagues, icons);

    public void SetLeague(int leagueId)
    {
        LeagueId = leagueId;
        if (_leagues.GetConfig(leagueId) is not { } league)
            return;
        _leagueIcon.Sprite = league.LeagueIcon;
        _leagueBackground.Sprite = LeaguePlates.Board(league.Ramp);
        _leagueNameLabel.Style = league.Ramp.Text(46);
        _leagueNameLabel.Term(league.Term);
    }

    public void AddReward(Reward reward) => _rewardsParent.Child("Reward").Centre(0, 56).Add<RankRewardView>().SetReward(reward, _icons).Detach();

    public void ShowPlayer(string? avatarUrl, int rank)
    {
        var frame = Node.Child("Own").Fill(-10);
        frame.Panel(LeaguePlates.OwnFrame);
        frame.Index = 0;
        var avatar = Node.Child("Player").Fasten(Anchors.Right, -98, 0, 138, 138).Add<AvatarWithFrameView>();
        avatar.SetAvatar(avatarUrl);
        avatar.SetLeague(LeagueId);
        avatar.SetLeagueRank(rank);
    }

    protected override void Joined()
    {
        _leagueBackground = Node.Panel(LeaguePlates.Board(Ramp.Pebble));
        _leagueIcon = Node.Child("Badge").Fasten(Anchors.Left, 102, 0, 176, 176).Picture((Sprite?)null);
        _leagueNameLabel = Node.Child("Name").Place(202, 14, 560, 68).Label("", Ramp.Pebble.Text(46));
        _leagueNameLabel.Align = Align.Left;
        _rewardsParent = Node.Child("Rewards").Place(198, 88, 600, 56);
        _rewardsParent.Add(new Line { Gap = 12, Align = Align.Left });
        if (!isFirst)
            Node.Child("Arrow").Fasten(Anchors.Bottom, 0, -13, 48, 24).Panel(LeaguePlates.Arrow);
    }
}

/// <summary>A kind of reward, and how much of it.</summary>
public sealed class RankRewardView : Component
{
    private Image _icon = null!;
    private Label _valueLabel = null!;

    /// <summary>An icon that doesn't come leaves its place empty.</summary>
    public Task SetReward(Reward reward, IIconsSpriteProvider provider)
    {
        _valueLabel.Number(reward.Value);
        return provider.SetIconMini(_icon, reward.RewardType, Life, IIconsSpriteProvider.Patience);
    }

    protected override void Joined()
    {
        Node.Panel(LeaguePlates.RewardPill);
        Node.Add(new Line { FitsContent = true, Gap = 6, Align = Align.Middle, Padding = new Sides(2, 22, 0, 0) });
        // It is larger than the pill.
        _icon = Node.Child("Icon").Centre(62, 56).Child("Picture").Centre(66, 66).Picture((Sprite?)null);
        _valueLabel = Node.Child("Value").Centre(0, 56).Label("", Letters.NumberOnDark);
        _valueLabel.FitsContent = true;
    }
}
