using Components.Ranking;

namespace Components.LeagueReward;

/// <summary>The end of a league season: where the player stood, and what it has brought him.</summary>
[Scene(SceneNames.Popup_LeagueReward)]
public sealed class LeagueRewardPopupScene() : PopupScene(View.PageWidth, View.PageHeight, hasSheet: false)
{
    private const float StarPitch = 78;

    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Rays").Centre(2400, 2400, 0, 440).Rays();
        popup.Child("Glow").Centre(1700, 1700, 0, 440).Panel(Plates.Glow);
        popup.Child("Title").Place(110, 100, 860, 120).Term(Captions.LeagueReward.Title, Ramp.Coral.Text(88));
        var avatar = popup.Child("Avatar").Place(310, 284, 460, 460).Add<AvatarWithFrameView>();
        var ribbon = popup.Child("League").Place(190, 792, 700, 110);
        var strip = popup.Child("Stars").Place(118, 958, 844, 112);
        strip.Panel(LeaguePlates.StarStrip);
        Image[] stars = [.. Enumerable.Range(0, 10).Select(star => Star(strip, star))];

        var sheet = popup.Child("Sheet").Place(66, 1152, 948, 372);
        sheet.Panel(Plates.Cream);
        sheet.Child("Ribbon").Fasten(Anchors.Top, 0, -2, 480, 82).Ribbon(Ramp.Purple, Captions.Rewards, 44);
        var rewards = sheet.Child("Rewards").Fill(38, 54, 38, 28).Add<RewardRow>();

        var claim = popup.Child("Claim").Place(140, 1590, 800, 150).PrimaryButton(Captions.Collect, 70).Sounding(Sounds.RewardCollect).ByEnter();
        var close = popup.Child("Close").Place(956, 44, 96, 96).RoundButton(Ramp.Coral, Art.Icons.Close).Sounding();
        return new LeagueRewardPopupInstaller(new LeagueRewardPopupView
        {
            Avatar = avatar,
            LeagueRibbon = ribbon.Panel(Plates.Ribbon(Ramp.Pebble)),
            LeagueName = ribbon.Child("Title").Fill(30, 0, 30, 10).Label("", Ramp.Pebble.Text(60)),
            StarsContent = strip,
            Stars = stars,
            Rewards = rewards,
            ClaimButton = claim,
            CloseButton = close,
        });
    }

    private static Image Star(Node strip, int index)
    {
        var place = strip.Child("Star").Fasten(Anchors.Left, 71 + index * StarPitch, 2, 66, 66);
        place.Panel(LeaguePlates.StarSocket);
        return place.Child("Light").Fill(-5).Picture(Art.Icons.LeagueStar);
    }
}

public sealed class LeagueRewardPopupView
{
    public required AvatarWithFrameView Avatar { get; init; }
    public required Image LeagueRibbon { get; init; }
    public required Label LeagueName { get; init; }
    public required Node StarsContent { get; init; }
    public required IReadOnlyList<Image> Stars { get; init; }
    public required RewardRow Rewards { get; init; }
    public required PushButton ClaimButton { get; init; }
    public required PushButton CloseButton { get; init; }

    public void SetLeague(int leagueId, LeagueViewConfig? league)
    {
        Avatar.SetLeague(leagueId);
        if (league == null)
            return;
        LeagueRibbon.Sprite = Plates.Ribbon(league.Ramp);
        LeagueName.Style = league.Ramp.Text(LeagueName.Size);
        LeagueName.Term(league.Term);
    }

    /// <param name="rank">Below 0 where there is none, and no stars either.</param>
    public void SetRank(int rank)
    {
        Avatar.SetLeagueRank(rank);
        StarsContent.Active = rank >= 0;
    }

    public void SetActiveStarsCount(int count)
    {
        foreach (var (index, star) in Stars.Index())
            star.Shown = index < count;
    }
}
