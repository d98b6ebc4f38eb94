using System.Text;
using SkiaSharp;

namespace Engine.Tests.Drawing;

public sealed class PuppetTests : IDisposable
{
    // Ten frames a second: "setup" is grey, "show" turns from red to green in its last frame, and "hide" after it is blue.
    private const string Film = """
        {"v":"5.7.0","fr":10,"ip":0,"op":21,"w":100,"h":100,"assets":[],
         "markers":[{"cm":"setup","tm":0,"dr":1},{"cm":"show","tm":1,"dr":10},{"cm":"hide","tm":11,"dr":10}],
         "layers":[{"ty":4,"ind":1,"ip":0,"op":21,"st":0,"ks":{},"shapes":[
            {"ty":"rc","p":{"a":0,"k":[50,50]},"s":{"a":0,"k":[100,100]},"r":{"a":0,"k":0}},
            {"ty":"fl","o":{"a":0,"k":100},"c":{"a":1,"k":[
                {"t":0,"s":[0.5,0.5,0.5,1],"h":1},{"t":1,"s":[1,0,0,1],"h":1},{"t":10,"s":[0,1,0,1],"h":1},{"t":11,"s":[0,0,1,1],"h":1}]}}]}]}
        """;

    private static readonly SKColor _grey = new(128, 128, 128), _red = SKColors.Red, _green = new(0, 255, 0), _blue = SKColors.Blue;

    private readonly Screen _screen = new();
    private readonly PuppetFile _file = PuppetFile.Read("film", Encoding.UTF8.GetBytes(Film));
    private readonly Puppet _puppet;

    public PuppetTests() => _puppet = _screen.Add(0, 0, 200, 200, node => node.Add(new Puppet { Figure = _file })).Need<Puppet>();

    public void Dispose()
    {
        _screen.Dispose();
        _file.Dispose();
    }

    private void Shows(SKColor colour)
    {
        _screen.Draw();
        var found = _screen[100, 100];
        Assert.True(Math.Abs(found.Red - colour.Red) + Math.Abs(found.Green - colour.Green) + Math.Abs(found.Blue - colour.Blue) < 12, $"{found} instead of {colour}");
    }

    private void Do(Action action) => _screen.Loop.Run(action);

    [Fact]
    public void An_animation_plays_once_and_stays_in_its_own_last_pose()
    {
        var ended = 0;
        Shows(_grey);
        Do(() => _puppet.Play("show", ended: () => ended++));
        Shows(_red);
        _screen.Loop.Passes(0.5);
        Assert.Equal(0, ended);
        _screen.Loop.Passes(1);
        Assert.Equal(1, ended);
        // The next frame of the film belongs to another animation.
        Shows(_green);
        Assert.False(_screen.Game.Stage.NeedsDrawing);
    }

    /// <summary>On some systems a path leads to other machines, which hear who asks.</summary>
    [Fact]
    public void A_name_from_a_server_leads_to_no_other_folder()
    {
        var folder = Directory.CreateTempSubdirectory("figures");
        var inside = folder.CreateSubdirectory("inside").FullName;
        File.WriteAllText(Path.Combine(folder.FullName, "film.json"), Film);
        File.WriteAllText(Path.Combine(inside, "film.json"), Film);
        using (var figures = new Puppets(inside))
        {
            Assert.NotNull(figures.Find("animations/film"));
            Assert.Null(figures.Find("../film"));
            Assert.Null(figures.Find(Path.Combine(folder.FullName, "film")));
        }
        folder.Delete(recursive: true);
    }

    [Fact]
    public void Poses_can_be_taken_at_once()
    {
        Do(() => _puppet.Rest("show"));
        Shows(_green);
        Do(_puppet.Clear);
        Shows(_grey);
        Do(() => _puppet.Play("hide", loop: true));
        _screen.Loop.Passes(2.35);
        Shows(_blue);

        // Frozen, the figure keeps its place; the first pose holds until it moves on.
        Do(() => _puppet.Speed = 0);
        Do(_puppet.Setup);
        _screen.Loop.Passes(1);
        Shows(_grey);
        Do(() => _puppet.Speed = 1);
        _screen.Loop.Frame();
        Shows(_blue);
    }

    [Fact]
    public void A_puppet_turned_off_stands_still()
    {
        var ended = 0;
        Do(() => _puppet.Play("show", ended: () => ended++));
        _screen.Loop.Passes(0.5);
        Do(() => _puppet.Node.Active = false);
        _screen.Loop.Passes(5);
        Assert.Equal(0, ended);
        Do(() => _puppet.Node.Active = true);
        Shows(_red);
        _screen.Loop.Passes(0.6);
        Assert.Equal(1, ended);
    }

    [Fact]
    public void A_quiet_figure_rests_where_nobody_is()
    {
        _puppet.Node.Destroy();
        var quiet = _screen.Add(0, 0, 200, 200, node => node.Add(new Puppet { Figure = _file, Rate = 10 })).Need<Puppet>();
        Do(() => quiet.Play("show", loop: true));
        Assert.InRange(Draws(seconds: 10), 40, 110);
        _screen.Loop.Passes(25);
        // Once a round, always in the same pose.
        Assert.InRange(Draws(seconds: 10, () => Shows(_red)), 5, 21);
        _screen.Game.Input.KeyDown(Key.Space);
        _screen.Loop.Passes(1.5);
        Assert.InRange(Draws(seconds: 10), 40, 110);
    }

    /// <summary>How often a window would have drawn.</summary>
    private int Draws(double seconds, Action? look = null)
    {
        var count = 0;
        for (var end = _screen.Game.Clock.Now + seconds; _screen.Game.Clock.Now < end; _screen.Loop.Frame())
            if (_screen.Game.Stage.NeedsDrawing)
            {
                count++;
                _screen.Redraw();
                look?.Invoke();
            }
        return count;
    }

    [Fact]
    public void Unknown_animations_are_errors()
    {
        Assert.Equal(1, _file.Length("show"), 1e-6);
        Assert.Throws<ArgumentException>(() => _file.Length("dance"));
        Assert.Throws<ArgumentException>(() => _screen.Loop.Run(() => _puppet.Play("dance")));
        Assert.Throws<InvalidDataException>(() => PuppetFile.Read("junk", "{}"u8.ToArray()));
        Assert.Throws<InvalidDataException>(() => PuppetFile.Read("junk", "no json"u8.ToArray()));
    }
}
