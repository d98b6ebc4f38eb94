namespace Client.Tests.Components.Common;

/// <summary>The images that show pictures of the server's, and players' avatars.</summary>
public sealed class PictureLoaderTests : IDisposable
{
    private const string Owl = TestWeb.Address + "/owl.png";
    private const string Fox = TestWeb.Address + "/fox.png";

    private readonly TestWeb _web = new TestWeb().With("1", "A", "B");
    private readonly TestClient _client;
    private readonly Node _page;

    public PictureLoaderTests()
    {
        _client = new TestClient(new ClientOptions { Web = _web });
        _client.Run(() =>
        {
            _client.Game.Catalogue.Address = TestWeb.Address;
            _client.Get<ApplicationState>().DidSetRemoteAssets = true;
        });
        _page = _client.Game.Run(() => _client.Game.Scenes.Root(SceneNames.LoginScreen)!.Canvas(Layers.Popups).Page);
        foreach (var name in new[] { "owl", "fox" })
            _web.Files[$"{name}.png"] = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "assets", "remote", "avatars", $"{name}.png"));
    }

    public void Dispose() => _client.Dispose();

    [Fact]
    public void A_spinner_turns_only_for_a_picture_that_takes_long()
    {
        var loader = Add(node => node.LoadedPicture());
        var spinner = _page.Find("Loader")!;

        _client.Run(() => loader.AssetName = "A");
        for (var i = 0; i < 30; i++)
        {
            _client.Frame();
            Assert.False(spinner.Active);
        }
        Assert.True(loader is { DidLoad: true, TargetImage.Shown: true });

        _web.IsSlow = true;
        _client.Run(() => loader.AssetName = "B");
        _client.Passes(0.25);
        Assert.Equal((false, false), (spinner.Active, loader.TargetImage.Shown));
        _client.Passes(0.1);
        Assert.True(spinner.Active);
        _web.Answers();
        _client.Passes(0.1);
        Assert.Equal((false, true), (spinner.Active, loader.TargetImage.Shown));
    }

    [Theory]
    [InlineData("A")]
    [InlineData("ChestPreview/free")]
    public void A_picture_that_fails_gives_way_to_the_default(string defaultName)
    {
        var states = new List<SpriteLoadingStatus>();
        var loader = Add(node => node.LoadedPicture());
        loader.OnStatusChanged += states.Add;

        _client.Run(() => (loader.DefaultAssetName, loader.AssetName) = (defaultName, "Nothing"));
        _client.Passes(0.3);

        Assert.Equal([SpriteLoadingStatus.Loading, SpriteLoadingStatus.Loading, SpriteLoadingStatus.FinishedFailure, SpriteLoadingStatus.FinishedSuccess], states);
        Assert.True(loader.TargetImage.Shown);
    }

    [Fact]
    public void A_released_picture_does_not_come_back()
    {
        _web.IsSlow = true;
        var loader = Add(node => node.LoadedPicture());
        _client.Run(() => loader.AssetName = "A");
        _client.Passes(0.1);
        _client.Run(loader.Release);
        _web.Answers();
        _client.Passes(0.5);

        Assert.Equal((SpriteLoadingStatus.Inactive, false, false), (loader.Status, loader.TargetImage.Shown, _page.Find("Loader")!.Active));
    }

    [Fact]
    public void A_small_picture_is_awaited_with_a_turning_sign_in_its_place()
    {
        _web.IsSlow = true;
        var loader = Add(node => node.SmallLoadedPicture());
        var image = _page.Find("Picture")!.Need<Image>();

        _client.Run(() => (loader.DefaultAssetName, loader.AssetName) = ("B", "Nothing"));
        _client.Passes(0.2);
        Assert.True(image.Shown && image.Sprite == Plates.Beads && image.Node.Angle > 0);
        _web.IsSlow = false;
        _web.Answers();
        _client.Passes(0.3);
        Assert.True(image.Shown && image.Sprite != Plates.Beads && image.Node.Angle == 0);

        _client.Run(() => loader.SetCustomSprite(Sprite.Plain));
        Assert.Same(Sprite.Plain, image.Sprite);
        _client.Passes(0.2);
        Assert.Same(Sprite.Plain, image.Sprite);
    }

    [Fact]
    public void Players_pictures_are_downloaded_once_and_shown_only_to_those_who_still_want_them()
    {
        var avatars = _client.Get<IAvatarLoader>();
        var (one, other) = (Add(node => node.Picture(Sprite.Plain)), Add(node => node.Picture(Sprite.Plain)));
        _web.IsSlow = true;
        _client.Run(() =>
        {
            avatars.Load(Owl, one, false, BuiltInAvatar.Round);
            avatars.Load(Owl, other, false, BuiltInAvatar.Round);
            avatars.Load(Fox, other, false, BuiltInAvatar.Round);
        });
        _web.Answers("fox.png");
        _client.Passes(0.1);
        var fox = other.Sprite;
        _web.Answers("owl.png");
        _client.Passes(0.1);

        Assert.Equal(["owl.png", "fox.png"], _web.Asked);
        Assert.NotSame(fox, one.Sprite);
        Assert.Same(fox, other.Sprite);
        _client.Run(() => avatars.Load(Owl, other, true, BuiltInAvatar.Round));
        Assert.Same(one.Sprite, other.Sprite);
    }

    [Fact]
    public void Players_with_ever_new_pictures_cannot_fill_the_memory()
    {
        var avatars = _client.Get<IAvatarLoader>();
        var given = new List<Sprite?>();
        _web.IsSlow = true;
        _client.Run(() =>
        {
            for (var i = 0; i < 1000; i++)
                avatars.Load($"{Owl}?{i}", given.Add, false, BuiltInAvatar.Round);
        });

        Assert.InRange(_web.Asked.Count, 50, 200);
        Assert.Equal(1000 - _web.Asked.Count, given.Count(picture => picture == null));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("no address")]
    [InlineData("file:///etc/hostname")]
    [InlineData(TestWeb.Address + "/gone.png")]
    [InlineData(TestWeb.Address + "/text.png")]
    public void Who_has_no_picture_wears_the_games_own(string? address)
    {
        _web.Write("text.png", "This is a text.");
        var avatars = _client.Get<IAvatarLoader>();
        var image = Add(node => node.Picture(Sprite.Plain));
        var given = new List<Sprite?>();

        _client.Run(() => avatars.Load(address, image, false, BuiltInAvatar.Round));
        _client.Run(() => avatars.Load(address, given.Add, false, BuiltInAvatar.Square));
        _client.Passes(0.2);

        var own = _client.Game.Pictures[Art.Avatars.Nobody];
        Assert.Same(own, image.Sprite);
        Assert.Equal([string.IsNullOrEmpty(address) ? own : null], given);
    }

    private T Add<T>(Func<Node, T> build) => _client.Game.Run(() => build(_page.Child("Piece").Centre(200, 200)));
}
