using Components.Tutorials;

namespace Components.Lobby;

/// <summary>
/// The lobby's home: the host on the promenade, the way to play, and places around them for what else there is to do.
/// A feature settles in its place by a further part of this class in its own folder.
/// </summary>
[Scene(SceneNames.Lobby_Main)]
public sealed partial class LobbyMainScene : ShownScene
{
    private readonly List<Installer> _settled = [];
    private Node _page = null!;
    private Canvas _canvas = null!;
    private LobbyMainContentView _view = null!;

    protected override void Build(Node root)
    {
        _canvas = root.Canvas(Layers.Screens);
        _page = _canvas.Page;

        var host = _page.Child("Host");
        SettleChests(_page.Child("Chests").Place(26, 158, 820, 262));
        SettleGiftChest(_page.Child("GiftChest").Place(858, 158, 196, 262));
        SettleBanners(_page.Child("Banners").Place(32, 448, 1016, 270));
        SettleVip(SideButton("Vip", isLeft: true, 1094));
        SettleFreeRewards(SideButton("FreeRewards", isLeft: true, 858));
        SettleFriends(SideButton("Friends", isLeft: false, 1094));
        SettleFreeDie(SideButton("FreeDie", isLeft: false, 858));
        SettleWelcomeChallenge(_page.Child("WelcomeChallenge").PlaceLow(262, 610, 556, 124));
        SettleSeason(_page.Child("Season").PlaceLow(32, 452, 1016, 150));

        if (_page.Find("Chests") == null)
            _page.Child("Name").Fasten(Anchors.Top, 0, -480, 820, 252).Picture(Art.Logo);
        host.PlaceLow(180, 595, 720, 720).Figure(Figures.Mascot.File, Figures.Mascot.Idle);

        var play = _page.Child("Play").PlaceLow(160, 234, 760, 186).PrimaryButton(Captions.Lobby.Play, 104).Sounding(Sounds.ButtonPlasticClick).ByEnter();
        play.Label.UpperCase = true;
        Die(play.Face, "LeftDie", -310, 5, 18);
        Die(play.Face, "RightDie", 310, 3, -22);

        root.LetTutorialsPointAt(("Play", () => play.Node), ("Chest", () => _page.Find("Chests/Slot0")), (TutorialObjectsLinker.Host, () => host));

        _view = new LobbyMainContentView { PlayButton = play };
        ShownBy(root.Add(new FadeOutActivity(_canvas.Node.Add<Group>(), _canvas)));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(new LobbyMainInstaller(_view, _canvas));
        foreach (var feature in _settled)
            bind.Install(feature);
    }

    // The places. One that nobody settles in is never made.
    partial void SettleChests(Node place);
    partial void SettleGiftChest(Node place);
    partial void SettleBanners(Node place);
    partial void SettleVip(Node place);
    partial void SettleFreeRewards(Node place);
    partial void SettleFriends(Node place);
    partial void SettleFreeDie(Node place);
    partial void SettleWelcomeChallenge(Node place);
    partial void SettleSeason(Node place);

    /// <summary>Binds what a settled feature needs in the lobby's container.</summary>
    private void Settle(Installer feature) => _settled.Add(feature);

    /// <summary>Beside the host, with room for its caption below.</summary>
    private Node SideButton(string name, bool isLeft, float up) => _page.Child(name).PlaceLow(isLeft ? 52 : 888, up - LobbySideButton.Size / 2, LobbySideButton.Size, LobbySideButton.Size);

    private void Die(Node face, string name, float right, int value, float degrees) =>
        face.Child(name).Centre(204, 204, right, 22).Picture(BuiltInSkins.Dice(BuiltInSkins.Default).Posed(Engine.Die.Resting(value, degrees)));
}
