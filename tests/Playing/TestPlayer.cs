using System.Numerics;
using Core;
using Engine;
using R3;
using SkiaSharp;

namespace Playing;

/// <summary>
/// Plays the real client without a window, with a pointer and keys like anybody. What can't be done or seen yet is waited
/// for, as a player would, but not for long. A path is the scene and then names of nodes, "Lobby_Main/Play"; one
/// unique name is enough, and "Row[2]" is the third of its name.
/// </summary>
public sealed partial class TestPlayer : IDisposable
{
    private const double Patience = 10;

    private static int _failures;

    private readonly Surroundings _world;
    private readonly List<string> _errors = [];
    private readonly List<string> _played = [];
    private readonly List<Uri> _opened = [];
    private readonly IDisposable? _ownWorld;
    private (Node Control, Vector2 Point, double At) _tapped;

    /// <param name="wantsLesson">The host offers him one, if he is new.</param>
    /// <param name="wantsReminders">The season shows itself when it is due.</param>
    /// <param name="ownWorld">Ends with him.</param>
    public TestPlayer(
        Surroundings world, Profile profile, string language = "en", int width = 540, int height = 960, bool wantsLesson = false, bool wantsReminders = false,
        IDisposable? ownWorld = null)
    {
        (_world, _ownWorld) = (world, ownWorld);
        Game = new GameLoop(() => world.Today, world.Seed, profile);
        Game.Log.Written += line =>
        {
            if (line.Level >= LogLevel.Error)
                _errors.Add($"{line.Text} {line.Error}");
        };
        Game.App.Language = language;
        Game.View.Resize(width, height);
        Game.Audio.Played.Subscribe(_played.Add);
        Game.App.Opened.Subscribe(_opened.Add);
        if (!wantsLesson)
            Lesson.Decline(Game.Prefs);
        if (!wantsReminders)
            Reminders.Postpone(Game.Prefs, world.Today);
        ClientApp.Start(Game, world.OptionsFor(Game));
        world.Enter(this);
    }

    public GameLoop Game { get; }

    /// <summary>Where he lives, if his server is in this process.</summary>
    public World World => (World)_world;

    /// <summary>His alone, if his server is in this process.</summary>
    public OwnLine Line => World.LineOf(this);

    /// <summary>A player alone in a world of his own, which ends with him.</summary>
    public static TestPlayer Start(int seed = 7, string language = "en", int width = 540, int height = 960) =>
        new World(seed).OnlyPlayer(language, width, height);

    /// <inheritdoc cref="Surroundings.Now"/>
    public double Now => _world.Now;

    /// <summary>Time goes by, for everybody.</summary>
    public void Passes(double seconds) => _world.Passes(seconds);

    /// <summary>Until a scene is shown, with all its movement.</summary>
    public void Waits(string scene, double atMost = Patience) =>
        Until(() => Director.IsActive(scene), atMost, () => $"'{scene}' is not shown. There are {List(Director.GetActiveScenes)}.");

    /// <summary>Until a scene is gone.</summary>
    public void Leaves(string scene, double atMost = Patience) =>
        Until(() => !Director.IsActive(scene), atMost, () => $"'{scene}' is still shown.");

    /// <summary>Waits until a tap would reach a control, and tells where, in pixels from the top left.</summary>
    public Vector2 Finds(string path) => Game.View.ToPixel(Finds(path, out _));

    public void Taps(string path)
    {
        var point = Finds(path, out var control);
        // Two quick clicks would count once.
        var apart = Vector2.Distance(_tapped.Point, point);
        var rest = apart < Input.DoubleClickReach && control.Get<Button>() is { IsCostly: true } ? Input.SlowDoubleClick
            : apart < Input.DragStart || _tapped.Control == control ? Input.DoubleClick : 0;
        Passes(_tapped.At + rest + World.Step - _world.Now);
        _tapped = (control, point, _world.Now);
        Clicks(Game.View.ToPixel(point));
    }

    /// <summary>Whether a tap would reach the control at this very moment.</summary>
    public bool CanTap(string path) => Reach(path, out _, out _) == "";

    /// <summary>Taps a control at this very moment, also while it moves.</summary>
    /// <returns>False if the tap would not have reached it.</returns>
    public bool Hits(string path)
    {
        if (Reach(path, out _, out var point) != "")
            return false;
        Clicks(Game.View.ToPixel(point));
        return true;
    }

    /// <summary>Whatever lies there, in pixels from the top left.</summary>
    public void Clicks(Vector2 pixel)
    {
        Game.Input.PointerMove(pixel);
        Game.Input.PointerDown(pixel);
        _world.Frame();
        Game.Input.PointerUp(pixel);
        _world.Frame();
    }

    /// <summary>Presses on a thing and pulls it so far to the right and up, in canvas units, usually within a third of a second.</summary>
    public void Drags(string path, float right, float up, int frames = 20)
    {
        var from = Visible(path).World;
        Moves(from);
        Game.Input.PointerDown(Game.View.ToPixel(from));
        for (var i = 1; i <= frames; i++)
        {
            _world.Frame();
            Moves(from + new Vector2(right, up) * i / frames);
        }
        Game.Input.PointerUp(Game.View.ToPixel(from + new Vector2(right, up)));
        _world.Frame();
    }

    /// <summary>Turns the wheel over a thing; towards the player is down, and negative.</summary>
    public void Turns(string path, float notches)
    {
        Game.Input.Wheel(PixelOf(Visible(path)), new Vector2(0, notches));
        _world.Frame();
    }

    public void Presses(Key key)
    {
        Game.Input.KeyDown(key);
        _world.Frame();
    }

    /// <summary>Presses Tab until Enter would press that control.</summary>
    public void TabsTo(string name)
    {
        for (var i = 0; Game.Input.Focused?.Name != name; i++)
        {
            if (i == 60)
                throw Failure($"Tab doesn't lead to '{name}'.");
            Presses(Key.Tab);
        }
    }

    public void Minimises() => Pauses(true);
    public void Restores() => Pauses(false);

    public void Resizes(int width, int height)
    {
        Game.Run(() => Game.View.Resize(width, height));
        _world.Frame();
    }

    /// <summary>A sound has been played since the player last said that he heard it.</summary>
    public void Heard(object sound)
    {
        if (!_played.Remove($"{sound}"))
            throw Failure($"'{sound}' was not heard, but {List(_played)}.");
    }

    /// <summary>A page or mail was opened outside the game.</summary>
    public Uri Opened() => _opened.Count > 0 ? _opened[^1] : throw Failure("No page was opened.");

    /// <summary>A service of the client or of one scene, for what no player can see.</summary>
    public T Get<T>(string scene = SceneNames.Root) => Game.Run(() => Game.Scenes.Get(scene)!.Container.Get<T>());

    /// <summary>Draws what the player sees into a PNG file in the folder "pictures" beside the tests.</summary>
    /// <returns>Its path.</returns>
    public string Picture(string name)
    {
        var file = Path.Combine(AppContext.BaseDirectory, "pictures", name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var picture = Game.Renderer.Picture();
        using var data = picture.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(file, data.ToArray());
        return file;
    }

    /// <summary>Closes the client.</summary>
    public void Dispose()
    {
        _world.Leave(this);
        Game.Dispose();
        _ownWorld?.Dispose();
    }

    internal void Check()
    {
        if (_errors.Count == 0)
            return;
        var errors = string.Join(Environment.NewLine, _errors);
        _errors.Clear();
        throw Failure($"The client logged an error. {errors}");
    }

    private Vector2 Finds(string path, out Node control)
    {
        Node? found = null;
        var point = new Vector2(float.NaN);
        var obstacle = "";
        Until(() =>
        {
            var before = point;
            if ((obstacle = Reach(path, out found, out point)) == "" && !(Vector2.Distance(before, point) < 1))
                obstacle = "it moves";
            return obstacle == "";
        }, Patience, () => $"'{path}' can't be tapped: {obstacle}.");
        control = found!;
        return point;
    }

    private SceneTransitionController Director => field ??= FirstScene();

    private SceneTransitionController FirstScene()
    {
        for (var i = 0; i < 60 && !Game.Scenes.IsLoaded(SceneNames.Root); i++)
            _world.Frame();
        return Get<SceneTransitionController>();
    }

    private void Moves(Vector2 point) => Game.Input.PointerMove(Game.View.ToPixel(point));

    private void Pauses(bool pause)
    {
        Game.Run(() => Game.App.Pause(pause));
        _world.Frame();
    }

    private void Until(Func<bool> holds, double atMost, Func<string> failure)
    {
        for (var end = _world.Now + atMost; !holds();)
        {
            if (_world.Now >= end)
                throw Failure(failure());
            _world.Frame();
        }
    }

    /// <summary>An error whose text also leads to a picture of the moment.</summary>
    private PlayException Failure(string text)
    {
        var number = Interlocked.Increment(ref _failures);
        try
        {
            return new PlayException($"{text} See {Picture($"failure-{number}.png")}");
        }
        catch (Exception error)
        {
            return new PlayException($"{text} There is no picture of it: {error.Message}");
        }
    }

    private static string List(IEnumerable<string> names) => string.Join(", ", names.Select(n => $"'{n}'").DefaultIfEmpty("nothing"));
}
