namespace Components.Profile;

/// <summary>The player himself: his level, what he has played, and on the other side the avatars he can choose from.</summary>
[Scene(SceneNames.Profile)]
public sealed class ProfileScene : ScreenScene
{
    private const float CardBottom = 600;
    private const float SheetTop = CardBottom + VIPInfoView.Height + 22;

    /// <summary>Room for the bar at the foot.</summary>
    private const float BarHeight = 190;

    protected override Installer Build(Node page, Canvas canvas)
    {
        ProfileView view = null!;
        // His light lies behind the cards.
        var host = page.Child("Host").Fasten(Anchors.Bottom, 0, BarHeight - 10, 0, 0).Add<HostOnStage>();
        var tabs = page.Child("Tabs").Place(32, 154, 1016, 112)
            .Add(new Tabs(Captions.Profile.Main, Captions.Profile.Avatars) { Pictures = [Art.Lobby.Profile, Art.Lobby.Avatars] });
        var player = PlayerCard(page.Child("Player").Place(32, 292, 1016, 286));

        var vip = page.Child("Vip").Place(32, CardBottom, 1016, VIPInfoView.Height).Add<VIPInfoView>();

        var main = page.Child("Main").Fasten(Anchors.Top, 0, -SheetTop, 1016, 0);
        main.Pivot = new Vector2(0.5f, 1);
        main.Panel(Plates.Cream);
        main.Add(new Line { IsColumn = true, FitsContent = true, Gap = 16, Align = Align.Top, Padding = new Sides(32, 32, 36, 28) });
        var duels = main.Child("Duels").Centre(952, 0).Add(new StatisticCategoryView(Art.Table.Duel, Captions.Modes.Duel));
        var riskGames = main.Child("RiskGames").Centre(952, 0).Add(new StatisticCategoryView(Art.Table.Risk, Captions.Modes.Risk));
        var tournaments = main.Child("Tournaments").Centre(952, 0).Add(new StatisticCategoryView(Art.Table.Tournament, Captions.Modes.Tournament));

        main.Add(new RoomForHost(host));

        var avatars = page.Child("Avatars").Fill(32, CardBottom, 32, BarHeight);
        avatars.Panel(Plates.Cream);
        var rows = avatars.Child("Window").Fill(18).List(
            SelectableAvatarItemView.Height, 20,
            row => row.Centre(980, SelectableAvatarItemView.Height).Add(new SelectableAvatarItemGroupView(id => view.ClickAvatar(id))),
            (_, _) => { },
            new Sides(0, 0, 26, 20));

        view = new ProfileView
        {
            Tabs = tabs,
            ProfilePlayer = player,
            VIPinfo = vip,
            MainProfileView = main,
            AvatarsView = avatars,
            DuelCategory = duels,
            RiskCategory = riskGames,
            TournamentCategory = tournaments,
            Content = rows,
        };
        return new ProfileInstaller(view, canvas);
    }

    /// <summary>Tells the host how much the sheet leaves him.</summary>
    private sealed class RoomForHost(HostOnStage host) : Component
    {
        protected override void On() => Resized();
        protected override void Off() => host.Room = 0;
        protected override void Resized() => host.Room = host.Node.Parent!.Size.Y - SheetTop - Node.Size.Y - BarHeight;
    }

    private static TopProfileView PlayerCard(Node card)
    {
        card.Panel(Plates.CreamCard);
        var level = card.Child("Level").Place(296, 122, 676, 60).Label("", Letters.Heading.Sized(38).In(Ink.CocoaSoft));
        level.Align = Align.Left;
        var name = card.Child("Name").Place(296, 36, 676, 76).Label("", Letters.Heading.Sized(56));
        name.Align = Align.Left;
        var progress = card.Child("Progress").Place(296, 192, 676, 54).Add(new Bar(Ramp.Blue));
        // What matches bring has this sign.
        progress.Node.Child("Sign").Fasten(Anchors.Left, 18, 2, 72, 72).Picture(Art.Lobby.Level);
        return new TopProfileView
        {
            Avatar = card.Child("Avatar").Place(32, 21, 236, 236).Add<AvatarFrame>(),
            PlayerName = name,
            LevelText = level,
            Progress = progress,
        };
    }
}
