using Protocol.Lobby;

namespace Components.Ranking;

/// <param name="activeTimerObject">Seen while the season runs.</param>
public sealed class RankingTopPopupView(Node itemsParent, Node activeTimerObject, Label timeLeftLabel, Node loader, PushButton closeButton) : Component
{
    private const float RowWidth = 900;
    private const float RowHeight = 116;

    private LadderSystem _ladder = null!;

    public PushButton CloseButton => closeButton;

    [Inject]
    public void Initialize(LadderSystem ladder) => _ladder = ladder;

    public void SetPlayers(IReadOnlyList<TopPlayer> players)
    {
        loader.Active = false;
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

    protected override void Joined() =>
        itemsParent.Add(new Line { IsColumn = true, FitsContent = true, Gap = 18, Align = Align.Top, Padding = new Sides(0, 0, 14, 20) });
}

/// <summary>One of the best: his place, who he is, and his stars.</summary>
public sealed class TopRankPlayerView : Component
{
    public void Setup(TopPlayer player, int leagueId, int rank)
    {
        var medal = player.Place <= LeaguePlates.MedalRows.Count ? player.Place - 1 : -1;
        var letters = medal < 0 ? Letters.Number : new[] { Ramp.Gold, Ramp.Steel, Ramp.Bronze }[medal].Text(44);
        Node.Panel(medal >= 0 ? LeaguePlates.MedalRows[medal] : player.IsSelf ? LeaguePlates.OwnRow : LeaguePlates.Row);
        if (player.IsSelf)
            Node.Child("Own").Fill(-7).Panel(LeaguePlates.OwnRowFrame);

        var place = Node.Child("Place").Fasten(Anchors.Left, 66, 0, 92, 92);
        place.Picture(medal >= 0 ? Art.Places.Medals[medal] : player.IsSelf ? Art.Places.Own : Art.Places.Other);
        if (medal < 0)
            place.Child("Number").Fill(12, 20, 12, 0).Label("", Letters.Number.Sized(36)).Number(player.Place);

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
}
