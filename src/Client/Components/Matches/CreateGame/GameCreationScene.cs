using Components.Tutorials;

namespace Components.CreateGame;

/// <summary>Where the player chooses among the tables, each a card in a carousel.</summary>
[Scene(SceneNames.SelectGameScene)]
public sealed class GameCreationScene : ShownScene
{
    private GameCreationScreen _screen = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Screens);
        var page = canvas.Page;

        var duel = page.Child("Duel").Fill();
        var league = duel.Child("League").Place(32, 300, 1016, 216).Add<PlayerLeagueBannerView>();
        var duelTables = duel.Child("Tables").Centre(View.PageWidth, AbstractTableView.Height, 0, -180).Add(new TablesView("Duel"));

        var risk = page.Child("Risk").Fill();
        var modifiers = risk.Child("Modifiers").Place(32, 292, 1016, 310).Add<RiskGameModifiersView>();
        var riskTables = risk.Child("Tables").Centre(View.PageWidth, AbstractTableView.Height, 0, -200).Add(new TablesView("Risk"));

        var tabs = page.Child("Tabs").Place(140, 160, 800, 112).Add<GameCreationTabsView>();
        var chestsShade = page.Child("ChestsShade").Centre(4000, 4000);
        chestsShade.Active = false;
        var chests = page.Child("Chests").Add(new ChestsMiniPopupView { Beak = 0.6f });

        // The rules lie over the lobby's bars, and their button stands in the top one.
        var head = root.Canvas(Layers.Bars + 1, "Head");
        var rules = head.Node.Child("Rules").Fill();
        rules.Index = 0;
        _screen = new GameCreationScreen
        {
            RiskTables = riskTables,
            DuelTables = duelTables,
            Tabs = tabs,
            LeagueBanner = league,
            RiskModifiers = modifiers,
            ChestsInfoPopup = chests,
            ChestsShade = chestsShade.Add<Button>(),
            GameModeRulesView = rules.Add<GameModeRulesView>(),
            OpenInfoButton = head.Page.Child("Info").Place(976, 18, 84, 84).RoundButton(Ramp.Blue, Art.Lobby.Info).Sounding(),
            CloseInfoButton = head.Page.Child("CloseInfo").Place(976, 18, 84, 84).RoundButton(Ramp.Coral, Art.Icons.Close).Sounding(),
            RiskGroup = risk.Add<Group>(),
            DuelGroup = duel.Add<Group>(),
            FullscreenGroup = page.Add<Group>(),
        };
        root.LetTutorialsPointAt(("Stakes", () => duelTables.InMiddle?.Stakes), ("Play", () => duelTables.InMiddle?.PlayButton.Node));
        _screen.SetMainScreenActive(false);
        ShownBy(root.Add(new FadeOutActivity(root.Add<Group>(), canvas, head) { IsReady = () => _screen.FullscreenGroup.Alpha == 1 }));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(new UnifiedGameCreationInstaller(_screen));
    }
}
