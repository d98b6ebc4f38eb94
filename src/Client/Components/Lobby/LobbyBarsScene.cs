using Components.TournamentLobby;
using Components.VIP;
using static Core.SetBottomBarButtonSignal;

namespace Components.Lobby;

/// <summary>The bars at the head and the foot of the lobby, and the settings, which wait beyond the window's right edge.</summary>
[Scene(SceneNames.Lobby_Bars)]
public sealed partial class LobbyBarsScene : ShownScene
{
    private const float TopHeight = 124;
    private const float SettingsWidth = 900;

    private static readonly (BottomBarButton Button, string Scene, string Icon, string Caption)[] _tabs =
    [
        (BottomBarButton.Shop, SceneNames.Shop_Main, Art.Icons.Shop, Captions.Lobby.Shop),
        (BottomBarButton.Collection, SceneNames.Collection, Art.Lobby.Collection, Captions.Lobby.Collection),
        (BottomBarButton.Home, SceneNames.Lobby_Main, Art.Lobby.Home, Captions.Lobby.Home),
        (BottomBarButton.Profile, SceneNames.Profile, Art.Lobby.Profile, Captions.Lobby.Profile),
        (BottomBarButton.EventsHub, SceneNames.EventsHub, Art.Lobby.Events, Captions.Lobby.Events),
    ];

    private readonly List<Installer> _settled = [];
    private Canvas _canvas = null!;
    private MenuTopPanelView _topBar = null!;
    private MenuBottomPanelView _bottomBar = null!;
    private MenuSettingsView _settings = null!;
    private Node _settingsPanel = null!;
    private GradualSpriteChanger _shade = null!;

    protected override void Build(Node root)
    {
        _canvas = root.Canvas(Layers.Bars);
        var window = _canvas.Node;

        _topBar = TopBar(window.Child("TopBar"));
        _bottomBar = BottomBar(window.Child("BottomBar"));

        // While the settings are open, a touch on the lobby leads back to it.
        var shade = window.Child("Shade");
        shade.Dim(Ink.Shade).Clicked += () => Container.Signals.Fire<ExitSettingsSignal>();
        _shade = new GradualSpriteChanger(_topBar.ButtonSettings.Node.Add<Group>(), shade.Add<Group>());
        _shade.SetValue(1);

        _settingsPanel = window.Child("SettingsPanel");
        _settingsPanel.Anchors = new Anchors(1, 0, 1, 1);
        _settingsPanel.Pivot = new Vector2(0, 0.5f);
        _settingsPanel.SizeDelta = new Vector2(SettingsWidth, 0);
        _settings = SettingsPanel(_settingsPanel);
        _settingsPanel.Active = false;

        ShownBy(root.Add(new FadeOutActivity(window.Add<Group>(), _canvas)));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(new SettingsPanelInstaller(_settings, _shade, _canvas, _settingsPanel));
        bind.Install(new LobbyTopBarInstaller(_topBar));
        bind.Install(new LobbyBottomBarInstaller(_bottomBar));
        foreach (var feature in _settled)
            bind.Install(feature);
    }

    /// <summary>A place between the balances and the settings, 92 wide. They close up when somebody settles in it.</summary>
    partial void SettlePiggyBank(Node place);

    /// <summary>Binds what a settled feature needs in the container of the bars.</summary>
    private void Settle(Installer feature) => _settled.Add(feature);

    private bool Exists(string scene) => Game.Scenes.Known.Contains(scene);

    private MenuTopPanelView TopBar(Node bar)
    {
        bar.Anchors = new Anchors(0, 1, 1, 1);
        (bar.EdgeMin, bar.EdgeMax) = (new Vector2(0, -TopHeight), Vector2.Zero);
        bar.Panel(Plates.TopBar);
        var content = bar.Child("Content").Centre(View.PageWidth, TopHeight);
        SettlePiggyBank(content.Child("PiggyBank").Place(872, 14, 92, 92));
        (float Left, float Width)[] balances = content.Find("PiggyBank") == null ? [(142, 258), (432, 236), (700, 236)] : [(130, 246), (408, 224), (664, 188)];
        return new MenuTopPanelView
        {
            MainBar = bar,
            ButtonBack = content.Child("Back").Place(20, 18, 84, 84).Add(new PushButton(Ramp.Purple, radius: 30) { Pales = true }).With(Art.Icons.Back).Sounding(),
            Chips = content.Child("Chips").Place(balances[0].Left, 30, balances[0].Width, 64).Add(new Counter(Art.Icons.Chips, canBuy: false)),
            Gold = content.Child("Gold").Place(balances[1].Left, 30, balances[1].Width, 64).Add(new Counter(Art.Icons.Gold, canBuy: false)),
            Dices = content.Child("PowerDice").Place(balances[2].Left, 30, balances[2].Width, 64).Add(new Counter(Art.Icons.PowerDie, canBuy: false)),
            ButtonSettings = content.Child("Settings").Place(976, 18, 84, 84).RoundButton(Ramp.Purple, Art.Icons.Settings).Sounding(Sounds.Slide),
            CanBuy = Exists(SceneNames.Shop_Main),
        };
    }

    private MenuBottomPanelView BottomBar(Node bar)
    {
        bar.Anchors = new Anchors(0, 0, 1, 0);
        (bar.EdgeMin, bar.EdgeMax) = (Vector2.Zero, new Vector2(0, MenuBottomButton.Height));
        var main = bar.Child("Tabs").Fill();
        main.Panel(Plates.BottomBar);
        main.Hit = true;

        var tabs = _tabs.Where(tab => Exists(tab.Scene)).ToArray();
        // Fewer tabs stand farther apart.
        var distance = Math.Min(View.PageWidth / tabs.Length, 1.4f * MenuBottomButton.Width);
        return new MenuBottomPanelView
        {
            MainBar = main,
            VipLevelsBar = bar.Child("VipLevels").Fill().Add<VipLevelsBarView>(),
            TournamentBar = bar.Child("Tournament").Fill(0, MenuBottomButton.Height - TournamentBarView.Height).Add<TournamentBarView>(),
            Tabs = tabs.Index().ToDictionary(tab => tab.Item.Button, tab => main.Child($"{tab.Item.Button}")
                .Centre(MenuBottomButton.Width, MenuBottomButton.Height, distance * (tab.Index - (tabs.Length - 1) / 2f))
                .Add(new MenuBottomButton(tab.Item.Icon, tab.Item.Caption))),
        };
    }

    private MenuSettingsView SettingsPanel(Node panel)
    {
        panel.Panel(LobbyPlates.SettingsPanel);
        panel.Hit = true;
        var back = panel.Child("Back").Place(50, 52, 108, 108).RoundButton(Ramp.Purple, Art.Icons.Back).Sounding(Sounds.Slide);
        panel.Child("Title").Fasten(Anchors.Top, 20, -106, 580, 90).Term(Captions.Settings.Title, Letters.ScreenTitle.Sized(68));

        var column = panel.Child("Column").Fasten(Anchors.TopLeft, 450, -220, 800, 0);
        column.Pivot = new Vector2(0.5f, 1);
        column.Add(new Line { IsColumn = true, FitsContent = true, Gap = 32, Align = Align.Top });
        var music = Switch(column, "Music", Captions.Settings.Music, Art.Icons.Music);
        var sounds = Switch(column, "Sounds", Captions.Settings.Sounds, Art.Icons.Sound);
        var login = column.Child("Login").Centre(800, 136).PushButton(Ramp.Green, Captions.Settings.LogIn, 54).Sounding(Sounds.ButtonPlasticClick);
        var hint = column.Child("LoginHint").Centre(780, 44);
        hint.Term(Captions.Login.PlayWithFriends, Letters.CaptionOnDark.Sized(30));
        var rules = Road(column, "Rules", Captions.Settings.Rules, Art.Lobby.Info);
        var language = Road(column, "Language", Captions.Settings.Language, Art.Flags.English);
        var languageName = language.Face.Child("Name").Fasten(Anchors.Right, -250, 4, 290, 60).Label("", Letters.LinkOnBlue);
        languageName.Align = Align.Right;
        var tutorial = Road(column, "Tutorial", Captions.Settings.Tutorial, Art.Lobby.Tutorial);
        tutorial.Node.Active = Exists(SceneNames.Game_Tutorial);
        var legal = column.Child("Legal").Centre(800, 124);
        var terms = legal.Child("Terms").Place(0, 32, 392, 92).PushButton(Ramp.Dark, Captions.Settings.Terms, 32).Sounding();
        var privacy = legal.Child("Privacy").Place(408, 32, 392, 92).PushButton(Ramp.Dark, Captions.Settings.Privacy, 32).Sounding();
        var delete = column.Child("DeleteAccount").Centre(800, 92).PushButton(Ramp.Dark, Captions.Settings.DeleteAccount, 32).Sounding();

        var host = tutorial.Node.Active ? 210 : 360;
        panel.Child("Host").Fasten(Anchors.Bottom, 0, 190 + host / 2, host, host).Figure(Figures.Mascot.File, Figures.Mascot.Idle);
        var about = panel.Child("About").Fasten(Anchors.Bottom, 0, 110, 540, 116);
        about.Panel(Plates.Note);
        var version = about.Child("Version").Place(20, 12, 500, 46).Label("", Letters.CaptionOnDark.Sized(32));
        var playerId = about.Child("PlayerId").Place(20, 58, 500, 46).Label("", Letters.CaptionOnDark.Sized(32));

        return new MenuSettingsView
        {
            BackButton = back,
            MusicSwitcher = music,
            SoundSwitcher = sounds,
            LoginButton = login,
            LoginHint = hint,
            RulesButton = rules,
            LanguageButton = language,
            LanguageButtonView = new MenuLanguageItemView(language.Icon, languageName),
            TutorialButton = tutorial,
            TermsButton = terms,
            PolicyButton = privacy,
            DeleteAccountButton = delete,
            VersionText = version,
            PlayerIdText = playerId,
        };
    }

    private static SwitchComponent Switch(Node column, string name, string caption, string picture)
    {
        var row = column.Child(name).Centre(800, 132);
        row.Panel(Plates.CreamRow);
        var sign = row.Child("Sign").Place(34, 26, 78, 74);
        sign.Panel(Plates.Button(Ramp.Purple, 7, 24));
        sign.Child("Glyph").Centre(56, 56).Picture(picture);
        row.Child("Caption").Place(140, 26, 430, 80).Term(caption, Letters.Heading).Align = Align.Left;
        return row.Child("Switch").Place(586, 24, 176, 84).Add<SwitchComponent>();
    }

    private static PushButton Road(Node column, string name, string caption, string picture)
    {
        var road = column.Child(name).Centre(800, 124).Add(new PushButton(Ramp.Blue, 50) { LeadsOn = true }).With(picture).Sounding();
        road.Label.Term(caption);
        return road;
    }
}
