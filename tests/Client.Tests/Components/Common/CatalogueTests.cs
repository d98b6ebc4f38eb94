using Protocol;

namespace Client.Tests.Components.Common;

public sealed class CatalogueTests : IDisposable
{
    private readonly string _home = Directory.CreateTempSubdirectory("catalogue").FullName;
    private readonly TestWeb _web = new TestWeb().With("1", "A", "B");

    public void Dispose() => Directory.Delete(_home, recursive: true);

    [Fact]
    public void Pictures_are_kept_on_the_disk_until_the_server_has_another_version()
    {
        Assert.Equal(AssetState.Ready, Loads("A"));
        Assert.Equal(AssetState.Ready, Loads("A"));
        Assert.Single(_web.Asked, "pictures/A.skp");

        _web.With("2", "A");
        Assert.Equal(AssetState.Ready, Loads("A"));
        Assert.Equal(2, _web.Asked.Count(path => path == "pictures/A.skp"));
        Assert.Single(Directory.EnumerateDirectories(Path.Combine(_home, "player-someone", "cache")));
    }

    [Fact]
    public void A_server_with_new_pictures_each_day_does_not_fill_the_disk()
    {
        Loads("A");
        var kept = Directory.GetFiles(Path.Combine(_home, "player-someone", "cache"), "*", SearchOption.AllDirectories)[0];
        var old = Path.Combine(Path.GetDirectoryName(kept)!, "old");
        using (var file = File.Create(old))
            file.SetLength(200 << 20);

        Loads("A");
        Assert.False(File.Exists(old));
    }

    [Fact]
    public void A_damaged_picture_on_the_disk_is_fetched_anew()
    {
        Loads("A");
        foreach (var file in Directory.EnumerateFiles(Path.Combine(_home, "player-someone", "cache"), "*", SearchOption.AllDirectories))
            File.WriteAllText(file, "torn");

        Assert.Equal(AssetState.Ready, Loads("A"));
        Assert.Equal(2, _web.Asked.Count(path => path == "pictures/A.skp"));
    }

    [Theory]
    [InlineData("Nobody")]
    [InlineData("Unknown")]
    [InlineData("Gone")]
    [InlineData("Torn")]
    public void What_cannot_be_made_is_a_failure_and_asking_again_tries_again(string key)
    {
        _web.Write("catalogue.json", """
            {"version": "1", "assets": [
                {"key": "Unknown", "kind": "template", "record": {"template": "System.IO.File"}},
                {"key": "Gone", "kind": "picture", "files": ["gone"]},
                {"key": "Torn", "kind": "picture", "files": ["torn"]}]}
            """);
        _web.Write("pictures/torn.skp", "torn");
        using var game = Game();

        Assert.Equal(AssetState.Failed, Loads(game, key));
        _web.With("1", key);
        game.Run(() => game.Catalogue.Address = TestWeb.Address);
        Assert.Equal(AssetState.Ready, Loads(game, key));
    }

    [Fact]
    public void A_server_that_falls_silent_is_not_waited_for_without_end()
    {
        using var game = Game();
        _web.IsSlow = true;

        Assert.Equal(AssetState.Loading, Loads(game, "A", seconds: 29));
        Assert.Equal(AssetState.Failed, Loads(game, "A", seconds: 2));
    }

    [Fact]
    public void A_server_can_fill_neither_the_memory_nor_the_disk()
    {
        var names = Enumerable.Range(0, 400).Select(i => $"{i}").ToArray();
        _web.With("1", "Endless");
        _web.Write("catalogue.json", $$"""
            {"version": "1", "assets": [
                {"key": "Endless", "kind": "picture", "files": ["Endless"]},
                {"key": "Film", "kind": "frames", "files": ["A"], "frames": 10000000},
                {"key": "Many", "kind": "picture", "files": ["{{string.Join("\",\"", names)}}"]}]}
            """);
        _web.Files["pictures/Endless.skp"] = [.. TestWeb.Picture(), .. new byte[600_000]];
        byte[] large = [.. TestWeb.Picture(), .. new byte[500_000]];
        foreach (var name in names)
            _web.Files[$"pictures/{name}.skp"] = large;

        using (var game = Game())
        {
            var film = game.Run(() => game.Catalogue.Load<MovingPicture>("Film"));
            Passes(game, 0.3);
            Assert.Equal(AssetState.Failed, film.State);
        }
        Assert.Equal(AssetState.Failed, Loads("Endless"));
        Assert.Equal(AssetState.Failed, Loads("Many"));
        Assert.True(_web.Asked.Count < 300, $"{_web.Asked.Count} files were fetched.");
    }

    /// <summary>The client refuses what could fill its memory, and must not take any of ours for that.</summary>
    [Fact]
    public void All_pictures_of_the_game_can_come_from_a_server()
    {
        var files = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "assets"), "*.skp", SearchOption.AllDirectories);
        Assert.NotEmpty(files);
        Assert.DoesNotContain(files, file => VectorPicture.Read(file, File.ReadAllBytes(file)) == null);
    }

    [Fact]
    public void A_view_is_built_for_each_claim_and_goes_with_it()
    {
        _web.Write("catalogue.json", """
            {"version": "1", "assets": [
                {"key": "Sign", "kind": "template", "record": {"template": "Signpost", "pictures": {"icon": "A"}, "values": {"text": "Pier", "size": "large"}}}]}
            """);
        using var game = Game();
        game.Catalogue.Register(typeof(Signpost).Assembly);

        var (one, other) = game.Run(() => (game.Catalogue.Load<Node>("sign"), game.Catalogue.Load<Node>("sign")));
        Passes(game, 0.3);

        var sign = one.Result!.Need<Signpost>();
        Assert.Equal("Pier 40", sign.Text);
        Assert.NotSame(one.Result, other.Result);
        Assert.Same(sign.Blueprint, other.Result!.Need<Signpost>().Blueprint);
        game.Run(one.Release);
        Assert.True(sign.Node.IsDestroyed);
        Assert.False(other.Result!.IsDestroyed);
    }

    /// <summary>Everything the server hands out can be made of it, as far as the game has views for it.</summary>
    [Fact]
    public void The_servers_own_catalogue_can_be_read()
    {
        var assets = Path.Combine(AppContext.BaseDirectory, "assets");
        _web.Files["catalogue.json"] = File.ReadAllBytes(Path.Combine(assets, "remote", "catalogue.json"));
        foreach (var picture in Directory.EnumerateFiles(Path.Combine(assets, "pictures"), "*.skp", SearchOption.AllDirectories))
            _web.Files[Path.GetRelativePath(assets, picture).Replace('\\', '/')] = File.ReadAllBytes(picture);
        using var game = Game();

        game.Run(() =>
        {
            var catalogue = game.Catalogue;
            var (cup, faces, emoji, icons) = (catalogue.Load<Sprite>("Cup/cup_07"), catalogue.Load<SpriteSet>("DiceSkin/dice_02"),
                catalogue.Load<MovingPicture>("emoji/puffin-wow"), catalogue.Load<LoadedScriptableIconsProvider>("configuration/iconSprites"));
            Passes(game, 0.5);

            Assert.Equal(new Vector2(320, 360), cup.Result!.Size);
            Assert.Equal(["1", "2", "3", "4", "5", "6"], faces.Result!.Names);
            Assert.Equal((8, 10), (emoji.Result!.Sprites.Sprites.Count, emoji.Result.Speed));
            Assert.NotNull(icons.Result!.MiniIcon(RewardType.Gold));
            Assert.Null(icons.Result.BigIcon(RewardType.Perk));
            // They lie on this disk as well.
            Assert.Equal(["catalogue.json"], _web.Asked);
        });
    }

    private AssetState Loads(string key)
    {
        using var game = Game();
        return Loads(game, key);
    }

    private static AssetState Loads(GameLoop game, string key, double seconds = 0.3)
    {
        var asset = game.Run(() => game.Catalogue.Load<Sprite>(key));
        Assert.Equal(AssetState.Loading, asset.State);
        Passes(game, seconds);
        return asset.State;
    }

    private static void Passes(GameLoop game, double seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
            game.Frame(1 / 60.0);
    }

    private GameLoop Game()
    {
        var game = new GameLoop(profile: Profile.Open(_home, "someone"));
        (game.Catalogue.Web, game.Catalogue.Address) = (_web, TestWeb.Address);
        return game;
    }
}

internal sealed class Signpost : BlueprintView
{
    public string Text { get; private set; } = "";

    protected override void Build(Blueprint blueprint)
    {
        Assert.NotNull(blueprint.Picture("icon"));
        Text = $"{blueprint.Value("text", "")} {blueprint.Value("size", 40)}";
    }
}
