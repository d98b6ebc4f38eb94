using Components.Tutorials;
using Protocol.Messages;
using Protocol.Serving;

namespace Client.Tests.Components;

/// <summary>
/// The client with its real screens, in the hands of someone who has played before and needs no host: the login screen asks how to play,
/// and nothing connects by itself.
/// </summary>
internal sealed class WholeClient : SteppedClient
{
    /// <param name="web">Answers what is asked over HTTP; without one nobody does.</param>
    public WholeClient(HttpMessageHandler? web = null)
    {
        Game.App.Opened.Subscribe(page => Opened.Add(page.AbsolutePath));
        Game.Audio.Played.Subscribe(Heard.Add);
        Game.Prefs.Set(PersistentStorageKeys.UserLaunchedTheGame, 1);
        ClientApp.Start(Game, new ClientOptions { Dialer = new Silence(), Web = web ?? new EmptyWeb(), RatedIn = new RatingStore("Harbour Store", "https://store.example/dobrix") });
        Passes(1);
        Run(() =>
        {
            foreach (var tutorial in OverlayTutorials.All.Tutorials)
                Get<SharedTutorialModel>(SceneNames.Root).MarkLeft(tutorial.TutorialName);
        });
    }

    /// <summary>Every scene that can be shown by itself; new ones are among them without a word. The others show what has happened, and have tests of their own.</summary>
    public IReadOnlyList<string> Screens =>
    [
        .. Game.Scenes.Known.Except(
        [
            BootScene.Boot, SceneNames.Root, SceneNames.Debugs, SceneNames.SelectGameScene, SceneNames.FindOpponent, SceneNames.Game, SceneNames.Popup_LeaveGame,
            SceneNames.GameOver_DuelGame, SceneNames.GameOver_RiskGame, SceneNames.GameOver_Tournament, SceneNames.SignInSheet, SceneNames.AdvertSheet,
            SceneNames.Popup_LevelUp, SceneNames.Tutorial_Overlay,
        ]),
    ];

    /// <summary>Pages that the player's browser was asked to show.</summary>
    public List<string> Opened { get; } = [];

    public List<string> Heard { get; } = [];

    public Node Find(string scene, string node) => Game.Scenes.Root(scene)!.Find(node) ?? throw new ArgumentException($"'{scene}' has no '{node}'.");

    /// <summary>As if the server had told it.</summary>
    public void Hears(ServerEvent told) => Run(() => Get<ServerResponseCache>(SceneNames.Root).EventReceived(told));

    public void Presses(Key key)
    {
        Game.Input.KeyDown(key);
        Passes(0.3);
    }

    /// <summary>Clicks where the control is seen. Something that lies above it fails the test.</summary>
    public void Taps(string scene, string control)
    {
        var node = Find(scene, control);
        Assert.True(Run(() => Game.Input.CanReach(node)), $"'{control}' can't be clicked.");
        TapsAt(Run(() => node.ToWorld(node.Rect.Middle)));
        Passes(0.3);
    }

    public void TapsAt(Vector2 world)
    {
        var pixel = Game.View.ToPixel(world);
        Game.Input.PointerMove(pixel);
        Game.Input.PointerDown(pixel);
        Game.Input.PointerUp(pixel);
    }

    /// <summary>Whether anything of the scene can be seen now.</summary>
    public bool Sees(string scene) => Run(() => Game.Scenes.Root(scene) is { } root
        && root.Below<Canvas>().Any(canvas => canvas is { IsOn: true, Shown: true } && canvas.Node.Group is not { Alpha: 0 }));

    private sealed class EmptyWeb : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            new TaskCompletionSource<HttpResponseMessage>().Task.WaitAsync(cancellationToken);
    }
}
