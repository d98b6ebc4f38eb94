namespace Components.Lobby;

/// <summary>The lobby's home: the host on the promenade, and the way to play.</summary>
[Scene(SceneNames.Lobby_Main)]
public sealed class LobbyMainScene : Scene
{
    private Canvas _canvas = null!;
    private LobbyMainContentView _view = null!;
    private FadeOutActivity _activity = null!;

    protected override void Build(Node root)
    {
        _canvas = root.Canvas(Layers.Screens);
        var page = _canvas.Page;

        page.Child("Name").Fasten(Anchors.Top, 0, -480, 820, 252).Picture(Art.Logo);
        page.Child("Host").PlaceLow(130, 520, 820, 820).Figure(Figures.Mascot.File, Figures.Mascot.Idle);

        var play = page.Child("Play").PlaceLow(120, 250, 840, 200).PrimaryButton(Captions.Lobby.Play, 104).Sounding(Sounds.ButtonPlasticClick).ByEnter();
        play.Label.UpperCase = true;
        Die(play.Face, "LeftDie", -350, 5, 18);
        Die(play.Face, "RightDie", 350, 3, -22);

        _view = new LobbyMainContentView { PlayButton = play };
        _activity = root.Add(new FadeOutActivity(_canvas.Node.Add<Group>(), _canvas));
        root.Add(new DefaultSceneActiveState(_activity));
    }

    protected override void Install(Bindings bind)
    {
        bind.Install(new SceneSetupInstaller(_activity));
        bind.Install(new LobbyMainInstaller(_view, _canvas));
    }

    private void Die(Node face, string name, float right, int value, float degrees) =>
        face.Child(name).Centre(214, 214, right, 22).Picture(BuiltInSkins.Dice(BuiltInSkins.Default).Posed(Engine.Die.Resting(value, degrees)));
}
