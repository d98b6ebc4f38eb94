namespace Components.Lobby;

/// <summary>The harbour in the evening, behind the login and all screens of the lobby.</summary>
[Scene(SceneNames.Lobby_Background)]
public sealed class LobbyBackgroundScene : ShownScene
{
    // A phone sees the bay; the wider the window, the more of the coast.
    private const float BayWidth = 1080;
    private const float CoastWidth = 4500;
    private const float SideWidth = (CoastWidth - BayWidth) / 2;
    private const float Height = 1920;
    private const float Overlap = 2;

    private BackgroundView _view = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Background);

        var coast = canvas.Backdrop("Coast").Centre(CoastWidth, Height);
        coast.Add<Cover>();
        var still = coast.Child("Still").Centre(BayWidth, Height);
        still.Picture(Art.Harbour.Bay);
        var moving = coast.Child("Moving").Centre(BayWidth, Height);
        moving.Picture(Art.Harbour.BayAtRest);
        var animation = moving.Child("Animation").Fill().Add<LobbyAnimationView>();
        // What sails out of the bay disappears behind the houses on either side. They reach over its edge, or the night shows between.
        var west = coast.Child("West").Place(0, 0, SideWidth + Overlap, Height);
        west.Picture(Art.Harbour.West);
        var east = coast.Child("East").Place(CoastWidth - SideWidth - Overlap, 0, SideWidth + Overlap, Height);
        east.Picture(Art.Harbour.East);
        coast.Add(new CoastView(BayWidth, west, east));

        var blur = canvas.Backdrop("Blur");
        blur.Child("Dusk").Fill().Panel(Ink.Dusk);

        var nightfall = canvas.Backdrop("Nightfall");
        nightfall.Anchors = new Anchors(0, 1, 1, 1);
        (nightfall.EdgeMin, nightfall.EdgeMax) = (new Vector2(0, -420), Vector2.Zero);
        nightfall.Panel(Plates.Nightfall);

        _view = canvas.Node.Add(new BackgroundView(coast, still, moving, animation, blur));
        ShownBy(root.Add(new CanvasActivity(canvas)));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(new LobbyBackgroundInstaller(_view));
    }
}
