using Protocol.Lobby;

namespace Components.Ranking;

/// <param name="activeTimerObject">Seen while the season runs.</param>
public sealed class RankingTopPopupView(Node itemsParent, Node activeTimerObject, Label timeLeftLabel, Node loader, PushButton closeButton) : Component
{
    private const float RowWidth = 900;
    private const float RowHeight = 116;

    /// <summary>So many places are there, whoever has them.</summary>
    private const int Places = 10;

    private LadderSystem _ladder = null!;
    private Node _awaited = null!;

    public PushButton CloseButton => closeButton;

    [Inject]
    public void Initialize(LadderSystem ladder) => _ladder = ladder;

    public void SetPlayers(IReadOnlyList<TopPlayer> players)
    {
        loader.Active = _awaited.Active = false;
        foreach (var player in players)
        {
            var (league, _, rank) = _ladder.GetStanding(player.Stars);
            itemsParent.Child("Player").Centre(RowWidth, RowHeight).Add<TopRankPlayerView>().Setup(player, league.Id, rank);
        }
    }

    public void SetTimeLeft(int seconds)
    {
        activeTimerObject.Active = seconds > 0;
        timeLeftLabel.Term(Captions.Leagues.SeasonEnds, TimeSpan.FromSeconds(seconds).TimerTextFormatter());
    }

    protected override void Joined()
    {
        itemsParent.Add(Column(fitsContent: true));
        // The medals hang already; who has earned them comes with the answer.
        _awaited = Node.Child("Awaited").Fill(24, 172, 24, 26);
        _awaited.Index = loader.Index;
        _awaited.Add(Column(fitsContent: false));
        for (var place = 1; place <= Places; place++)
            TopRankPlayerView.Await(_awaited.Child("Place").Centre(RowWidth, RowHeight), place);
    }

    private static Line Column(bool fitsContent) => new() { IsColumn = true, FitsContent = fitsContent, Gap = 18, Align = Align.Top, Padding = new Sides(0, 0, 14, 20) };
}

/// <summary>One of the best: his place, who he is, and his stars.</summary>
public sealed class TopRankPlayerView : Component
{
    /// <summary>A place before it is known whose it is.</summary>
    public static void Await(Node row, int place)
    {
        ShowPlace(row, place, isSelf: false);
        row.Child("Avatar").Fasten(Anchors.Left, 178, 2, 92, 92).Panel(LeaguePlates.Unknown);
        row.Child("Name").Place(250, 38, 320 - 50 * (place % 3), 40).Panel(LeaguePlates.Unknown);
        row.Child("Star").Fasten(Anchors.Right, -54, 0, 66, 66).Picture(Art.Icons.LeagueStar);
    }

    public void Setup(TopPlayer player, int leagueId, int rank)
    {
        var medal = ShowPlace(Node, player.Place, player.IsSelf);
        var letters = medal < 0 ? Letters.Number : new[] { Ramp.Gold, Ramp.Steel, Ramp.Bronze }[medal].Text(44);

        var avatar = Node.Child("Avatar").Fasten(Anchors.Left, 178, 2, 104, 104).Add<AvatarWithFrameView>();
        avatar.SetAvatar(player.Avatar);
        avatar.SetLeague(leagueId);
        avatar.SetLeagueRank(rank);

        var name = Node.Child("Name").Fill(250, 0, 220, 6).Label("", letters);
        name.Align = Align.Left;
        name.Plain = player.Name;
        Node.Child("Star").Fasten(Anchors.Right, -54, 0, 66, 66).Picture(Art.Icons.LeagueStar);
        var stars = Node.Child("Stars").Fasten(Anchors.Right, -150, 0, 110, 70).Label("", letters);
        stars.Align = Align.Right;
        stars.Number(player.Stars);
    }

    /// <returns>Which medal the place has; below 0 for none.</returns>
    private static int ShowPlace(Node row, int place, bool isSelf)
    {
        var medal = place <= LeaguePlates.MedalRows.Count ? place - 1 : -1;
        row.Panel(medal >= 0 ? LeaguePlates.MedalRows[medal] : isSelf ? LeaguePlates.OwnRow : LeaguePlates.Row);
        if (isSelf)
            row.Child("Own").Fill(-7).Panel(LeaguePlates.OwnRowFrame);
        var sign = row.Child("Place").Fasten(Anchors.Left, 66, 0, 92, 92);
        sign.Picture(medal >= 0 ? Art.Places.Medals[medal] : isSelf ? Art.Places.Own : Art.Places.Other);
        if (medal < 0)
            sign.Child("Number").Fill(12, 20, 12, 0).Label("", Letters.Number.Sized(36)).Number(place);
        return medal;
    }
}
