using Components.Ranking;
using Protocol.Lobby;
using Reward = Components.Common.Reward;

namespace Components.Events.Combomania;

/// <summary>The second stage: who is ahead, and at the end what the player's place has brought him.</summary>
public sealed class CombomaniaLeaderboardView : Component
{
    private const float RowWidth = 932;
    private const float RowHeight = 124;
    private const float RowGap = 20;
    private const double ScrollTime = 0.8;

    private Node _notice = null!;
    private Label _noticeText = null!;
    private Node _padlock = null!;
    private Bar _levels = null!;
    private Node _loading = null!;
    private Node _content = null!;
    private Node _counting = null!;
    private CombomaniaLeaderboardFinalPopupView _final = null!;
    private StaticItemSizeScrollLayout _rows = null!;
    private IReadOnlyList<CombomaniaLeader> _players = [];
    private LadderSystem? _ladder;

    public void SetupLeaderboardStatus(CombomaniaSecondStageStatus status, bool collected)
    {
        var isOpen = status is CombomaniaSecondStageStatus.Available or CombomaniaSecondStageStatus.Calculating;
        _counting.Active = status == CombomaniaSecondStageStatus.Calculating;
        _content.Active = isOpen && !collected;
        _notice.Active = !isOpen && status != CombomaniaSecondStageStatus.Unavailable && !collected;
        _padlock.Active = _levels.Node.Active = status == CombomaniaSecondStageStatus.NotAllowed;
        _noticeText.Term(status == CombomaniaSecondStageStatus.NotAllowed ? Captions.Combomania.NotStarted : Captions.Combomania.Expired);
        _final.SetShown(collected);
    }

    /// <summary>How many levels are passed; with the last one the leaderboard opens.</summary>
    public void SetLevels(int passed, int count)
    {
        _levels.Progress = (float)passed / count;
        _levels.Label.Text = $"{passed}/{count}";
    }

    public void SetLoading(bool isLoading) => _loading.Active = isLoading;

    public void SetupLeaderboard(IReadOnlyList<CombomaniaLeader> players, LadderSystem ladder)
    {
        (_players, _ladder) = (players, ladder);
        _rows.ItemCount = players.Count;
        _rows.UpdateItems();
        if (players.Index().FirstOrDefault(one => one.Item.IsLocal) is not (var place, { } own))
            return;
        ScrollTo(place);
        _final.InitializeRewards([.. own.Rewards.Select(Reward.Of)]);
        _final.SetFinalMessage(place + 1, players.Count);
    }

    protected override void Joined()
    {
        Node.Panel(Plates.Cream);
        _content = Node.Child("Players").Fill(18, 20, 18, 20);
        _rows = _content.List(RowHeight, RowGap, row =>
        {
            row.Centre(RowWidth, RowHeight);
            return row.Add<CombomaniaLeaderboardItemView>();
        }, (row, index) => row.Show(_players[index], index + 1, _ladder!), new Sides(0, 0, 20, 20));

        _notice = Node.Child("Notice").Fill(22);
        ShowTrophy(_notice, 480, 160);
        _padlock = _notice.Child("Padlock").Centre(210, 240, 0, -90);
        _padlock.Picture(Art.Icons.Padlock);
        _noticeText = _notice.Child("Text").Fasten(Anchors.Bottom, 0, 230, 820, 170).Label("", Letters.HeadingOnDark.Sized(50), Fit.Wrap);
        _levels = _notice.Child("Levels").Fasten(Anchors.Bottom, 0, 90, 640, 62).Add(new Bar(EventRamps.Combomania));
        _final = Node.Child("Final").Fill(22).Add<CombomaniaLeaderboardFinalPopupView>();
        _counting = Node.Child("Counting").Fasten(Anchors.Bottom, 0, 4, 660, 80);
        _counting.Panel(Plates.Pill);
        _counting.Child("Text").Fill(30, 0, 30, 4).Term(Captions.Combomania.Counting, Letters.NumberOnDark);
        _loading = Node.Child("Loader").Centre(150, 150);
        _loading.Spinner();
        _loading.Active = false;
    }

    /// <summary>The trophy in the evening's light.</summary>
    internal static void ShowTrophy(Node stage, float size, float up)
    {
        stage.Add(new Clip { Radius = 44 });
        stage.Panel(CombomaniaPlates.Evening);
        stage.Child("Sky").Fill().Add(new Image { Sprite = GameLoop.Current.Pictures[Art.Combomania.Sky], Covers = true });
        stage.Child("Rays").Centre(2200, 2200, 0, up).Rays();
        stage.Child("Glow").Centre(1.9f * size, 1.9f * size, 0, up).Panel(Plates.Glow);
        stage.Child("Trophy").Centre(size, size, 0, up).Picture(Art.Icons.Trophy);
        stage.Child("Sparkle").Centre(1.7f * size, 1.7f * size, 0, up).Figure(Figures.Sparkle.File, Figures.Sparkle.Loop);
    }

    /// <summary>From the first to the player himself, who stands in the middle then, unless he is seen already.</summary>
    private void ScrollTo(int place)
    {
        var room = _content.Size.Y;
        if ((place + 1) * (RowHeight + RowGap) < room)
            return;
        var most = Math.Max(0, _players.Count * (RowHeight + RowGap) + 40 - room);
        _rows.Node.MoveToY(Math.Clamp(place * (RowHeight + RowGap) - (room - RowHeight) / 2, 0, most), ScrollTime).Delay(0.4).Ease(Ease.InOutCubic);
    }
}

/// <summary>One player: his place, who he is, his points, and what the place brings.</summary>
public sealed class CombomaniaLeaderboardItemView : ScrollItem
{
    private IIconsSpriteProvider _icons = null!;
    private Image _plate = null!;
    private Node _own = null!;
    private Image _medal = null!;
    private Label _place = null!;
    private AvatarWithFrameView _avatar = null!;
    private Label _name = null!;
    private Label _points = null!;
    private Node _rewards = null!;

    [Inject]
    public void Construct(IIconsSpriteProvider icons) => _icons = icons;

    public void Show(CombomaniaLeader player, int place, LadderSystem ladder)
    {
        var medal = Art.Places.Medals.ElementAtOrDefault(place - 1);
        _plate.Sprite = medal != null ? LeaguePlates.MedalRows[place - 1] : player.IsLocal ? LeaguePlates.OwnRow : LeaguePlates.Row;
        _own.Active = player.IsLocal;
        _medal.Sprite = medal == null ? null : GameLoop.Current.Pictures[medal];
        _place.Node.Active = medal == null;
        _place.Number(place);
        var letters = medal == null ? null : new[] { Ramp.Gold, Ramp.Steel, Ramp.Bronze }[place - 1];
        _name.Style = letters?.Text(40) ?? Letters.Number.Sized(40);
        _points.Style = letters?.Text(32) ?? Letters.Word.Sized(32);
        _name.Plain = player.Name;
        _points.Number(player.Points);

        var (league, _, rank) = ladder.GetStanding(player.Stars);
        _avatar.SetAvatar(player.Avatar);
        _avatar.SetLeague(league.Id);
        _avatar.SetLeagueRank(rank);

        foreach (var old in _rewards.Children.ToArray())
            old.Destroy();
        foreach (var reward in player.Rewards)
            _rewards.Child("Reward").Centre(0, 56).Add<RankRewardView>().SetReward(Reward.Of(reward), _icons).Detach();
    }

    protected override void Joined()
    {
        base.Joined();
        _plate = Node.Panel(LeaguePlates.Row);
        _own = Node.Child("Own").Fill(-7);
        _own.Panel(CombomaniaPlates.OwnRowFrame);
        _medal = Node.Child("Medal").Fasten(Anchors.Left, 56, 0, 92, 92).Picture((Sprite?)null);
        _place = Node.Child("Place").Fasten(Anchors.Left, 56, 0, 92, 90).Label("", Letters.Number.Sized(50).In(Ink.CocoaSoft));
        _avatar = Node.Child("Avatar").Fasten(Anchors.Left, 162, 2, 108, 108).Add<AvatarWithFrameView>();
        _name = Node.Child("Name").Place(232, 14, 380, 54).Label("", Letters.Number.Sized(40));
        Node.Child("Sign").Place(230, 72, 38, 38).Picture(Art.Combomania.Points);
        _points = Node.Child("Points").Place(276, 68, 300, 46).Label("", Letters.Word.Sized(32));
        (_name.Align, _points.Align) = (Align.Left, Align.Left);
        _rewards = Node.Child("Rewards").Fasten(Anchors.Right, -166, 0, 300, 56);
        _rewards.Add(new Line { Gap = 10, Align = Align.Right });
    }
}

/// <summary>The player's place at the end, and what he has got for it.</summary>
public sealed class CombomaniaLeaderboardFinalPopupView : Component
{
    private Node _rewards = null!;
    private Label _message = null!;
    private Puppet _confetti = null!;

    public void InitializeRewards(IReadOnlyList<IReward> rewards)
    {
        _rewards.Active = rewards.Count > 0;
        _rewards.Need<RewardRow>().Setup(rewards);
    }

    /// <param name="places">How many there are.</param>
    public void SetFinalMessage(int place, int places) => _message.Term(Captions.Combomania.Place, place, places);

    public void SetShown(bool isShown)
    {
        if (isShown == Node.Active)
            return;
        Node.Active = isShown;
        if (!isShown || !Node.IsAwake)
            return;
        Node.ScaleTo(1, 0.35).From(new Vector2(0.8f)).Ease(Ease.OutBack);
        _confetti.Play(Figures.Confetti.Burst);
    }

    protected override void Joined()
    {
        CombomaniaLeaderboardView.ShowTrophy(Node, 400, 260);
        _message = Node.Child("Message").Centre(840, 150, 0, -20).Label("", Letters.HeadingOnDark.Sized(54), Fit.Wrap);
        _rewards = Node.Child("Rewards").Centre(840, 300, 0, -270);
        _rewards.Add<RewardRow>();
        _confetti = Node.Child("Confetti").Centre(1080, 1200, 0, 200).Add(new Puppet { File = Figures.Confetti.File });
        Node.Active = false;
    }
}
