using System.Numerics;
using Core;
using Engine;
using Protocol;
using Protocol.Messages;
using Protocol.Serving;
using SkiaSharp;

namespace Pictures;

/// <summary>The client as the player has it, alone and without a server, posing for one picture.</summary>
internal sealed class Studio : IDisposable
{
    private const double Step = 1 / 60.0;

    private readonly GameLoop _game = new();
    private string? _film;
    private double _pause;
    private double _filmed;
    private int _pictures;

    public Studio(Options options)
    {
        _game.Log.Level = LogLevel.Warning;
        _game.Log.Written += line => Console.Error.WriteLine(line.Error == null ? line.Text : $"{line.Text}: {line.Error.Message}");
        _game.View.Resize(options.Width, options.Height);
        _game.Prefs.Set(PersistentStorageKeys.User_Language, options.Language ?? nameof(Language.English));
        // Whoever has played before is asked how to play; nothing connects by itself.
        _game.Prefs.Set(PersistentStorageKeys.UserLaunchedTheGame, 1);
        ClientApp.Start(_game, new ClientOptions { Dialer = new Silence(), Web = new AssetFolder() });
        _game.Scenes.Register(typeof(KitSheet).Assembly);
        Passes(1);
        Run(() =>
        {
            _game.Catalogue.Address = AssetFolder.Address;
            Get<ApplicationState>().DidSetRemoteAssets = true;
        });
    }

    public void Run(Action action) => _game.Run(action);

    /// <summary>A service of the client, or of one scene.</summary>
    public T Get<T>(string scene = SceneNames.Root) => _game.Run(() => _game.Scenes.Get(scene)!.Container.Get<T>());

    /// <summary>As if the server had told it.</summary>
    public void Hears<T>(T told) where T : class => Run(() => Get<ServerResponseCache>().EventReceived(ServerEvent.Of(told)));

    /// <summary>As if the server had answered that, whatever was asked.</summary>
    public void Answers<T>(T answer) where T : class =>
        Run(() => Get<ServerResponseCache>().AnswerReceived(OperationResponse.To(TableRecord.Kind<T, AnswerAttribute>().Code, TableRecord.ToTable(answer))));

    public void Fire(object signal) => Fire(() => signal);

    /// <summary>A signal that only one scene and those below it know.</summary>
    public void Fire(string scene, object signal) => Run(() => _game.Scenes.Get(scene)!.Container.Signals.Fire(signal));

    public void Fire(Func<object> signal) => Run(() => _game.Scenes.Get(SceneNames.Root)!.Container.Signals.Fire(signal()));

    /// <summary>Shows a scene over whatever is shown.</summary>
    public void Opens(string scene) => Asks(director => director.LoadAndActivate(scene));

    public void Hides(string scene) => Asks(director => director.Deactivate(scene, true));

    /// <summary>Clicks a button of a scene, by its name there.</summary>
    public void Press(string scene, string button) => Run(() => _game.Scenes.Root(scene)!.Find(button)!.Need<Button>().Press());

    public void Passes(double seconds)
    {
        for (var end = _game.Clock.Now + seconds; _game.Clock.Now < end - 1e-6;)
        {
            _game.Frame(Step);
            if (_film != null && _game.Clock.Now >= _filmed + _pause - 1e-6)
            {
                _filmed = _game.Clock.Now;
                Save($"{_film}-{_pictures++:000}.png");
            }
        }
    }

    /// <summary>From now on takes a picture every few moments.</summary>
    public void Films(double pause, string file) => (_pause, _film, _filmed) = (pause, file, _game.Clock.Now);

    private void Asks(Action<SceneTransitionController> wish)
    {
        var director = Get<SceneTransitionController>();
        Run(() => wish(director));
        Passes(1);
    }

    /// <summary>What is written in letters lower than so many pixels.</summary>
    public IReadOnlyList<(string Text, double Size, string Path)> TextsBelow(double pixels) => _game.Run(() => _game.Stage.Roots
        .SelectMany(root => root.Below<Label>())
        .Where(label => label is { IsOn: true, Shown: true, Text.Length: > 0 } && label.Node.IsSeen)
        .Select(label => (label.Letters, Size: label.Size * label.Shrunk * Vector2.TransformNormal(Vector2.UnitY, label.Node.Matrix).Length() * _game.View.Scale, label.Node.Path))
        .Where(text => text.Size < pixels)
        .Select(text => (text.Letters, (double)text.Size, text.Path))
        .ToArray());

    public SKImage Picture()
    {
        // What has just come to rest is drawn sharper in the next frame.
        _game.Renderer.Picture().Dispose();
        return _game.Renderer.Picture();
    }

    public void Save(string file)
    {
        using var picture = Picture();
        using var data = picture.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(file, data.ToArray());
    }

    public void Dispose() => _game.Dispose();
}
