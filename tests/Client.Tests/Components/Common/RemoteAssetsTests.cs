using Protocol;

namespace Client.Tests.Components.Common;

public sealed class RemoteAssetsTests : IDisposable
{
    private readonly TestWeb _web = new TestWeb().With("1", "A", "B", "C", "D", "E");
    private readonly TestClient _client;
    private readonly List<string> _told = [];
    private readonly RemoteSpriteProvider _loader = new();

    public RemoteAssetsTests()
    {
        _client = new TestClient(new ClientOptions { Web = _web });
        _loader.OnLoaded += _ => _told.Add($"{_loader.AssetName} is there");
        _loader.OnFailed += () => _told.Add($"{_loader.AssetName} failed");
    }

    public void Dispose() => _client.Dispose();

    [Fact]
    public void What_comes_with_the_game_is_there_at_once_and_before_the_login()
    {
        Asks("ChestPreview/free");

        Assert.Equal(["ChestPreview/free is there"], _told);
        Assert.Same(_client.Game.Pictures["chests/chest-free-closed"], _loader.Result);
        Assert.Empty(_web.Asked);
    }

    [Fact]
    public void Anything_else_waits_for_the_servers_address_and_is_fetched_once()
    {
        Asks("a");
        _client.Passes(1);
        Assert.True(_loader is { InProgress: true, DidLoad: false });
        Assert.Empty(_web.Asked);

        KnowsServer();
        _client.Passes(0.2);
        Assert.Equal(["a is there"], _told);
        Assert.True(_loader is { InProgress: false, DidLoad: true });

        var other = new RemoteSpriteProvider();
        _client.Run(() => other.AssetName = "A");
        Assert.False(other.DidLoad);
        _client.Passes(0.2);
        Assert.Same(_loader.Result, other.Result);
        Assert.Equal(["catalogue.json", "pictures/A.skp"], _web.Asked);
    }

    [Fact]
    public void A_load_overtaken_by_another_ends_silently_even_when_it_fails()
    {
        KnowsServer();
        Asks("A");
        _client.Passes(0.2);
        _told.Clear();
        _web.IsSlow = true;

        Asks("Nothing");
        Asks("B");
        _web.Files.Remove("pictures/B.skp");
        _client.Passes(0.2);
        Asks("C");
        _client.Passes(0.2);
        _web.Answers("pictures/C.skp");
        _client.Passes(0.2);
        _web.Answers("pictures/B.skp");
        _client.Passes(0.2);
        Assert.Equal(["C is there"], _told);

        Asks("D");
        _client.Passes(0.2);
        _client.Run(_loader.Release);
        _web.Answers();
        _client.Passes(0.2);
        Assert.Equal(["C is there"], _told);
        Assert.True(_loader is { AssetName: null, Result: null, DidLoad: false, InProgress: false });
    }

    [Fact]
    public void A_name_that_failed_is_tried_again_only_after_a_release()
    {
        KnowsServer();
        Asks("F");
        _client.Passes(0.2);
        _web.With("2", "F");
        KnowsServer();
        Asks("F");
        _client.Passes(0.2);
        Assert.Equal(["F failed"], _told);

        _client.Run(_loader.Release);
        Asks("F");
        _client.Passes(0.2);
        Assert.Equal(["F failed", "F is there"], _told);
    }

    [Fact]
    public void Many_are_loaded_two_by_two_and_all_or_none()
    {
        KnowsServer();
        _web.IsSlow = true;
        var loader = new RemoteAssetsLoaderAsync<Sprite>();
        string[] keys = ["A", "ChestPreview/free", "B", "C", "A", "D", "E"];

        var loading = _client.Game.Run(() => loader.LoadAsync(keys, default));
        foreach (var asked in new[] { 1, 3, 5, 6 })
        {
            _client.Passes(0.2);
            Assert.Equal(asked, _web.Asked.Count);
            _web.Answers();
        }
        _client.Awaits(loading);
        Assert.True(loading.Result);
        Assert.All(keys, key => Assert.True(loader.TryGetResult(key, out _)));

        _web.IsSlow = false;
        loading = _client.Game.Run(() => loader.LoadAsync(["ChestPreview/free", "Nothing"], default));
        _client.Awaits(loading);
        Assert.False(loading.Result);
        Assert.False(loader.TryGetResult("ChestPreview/free", out _));
    }

    [Fact]
    public void A_new_batch_ends_the_one_before_it()
    {
        var loader = new RemoteAssetsLoaderAsync<Sprite>();
        var (waiting, cancelled) = (_client.Game.Run(() => loader.LoadAsync(["A"], default)), new CancellationTokenSource());
        var next = _client.Game.Run(() => loader.LoadAsync(["A"], cancelled.Token));
        Assert.True(waiting.IsCanceled);

        KnowsServer();
        _web.IsSlow = true;
        _client.Passes(0.1);
        var last = _client.Game.Run(() => loader.LoadAsync(["B"], default));
        Assert.False(next.Result);
        _web.Answers();
        _client.Passes(0.1);
        _web.Answers();
        _client.Awaits(last);
        Assert.True(last.Result && loader.TryGetResult("B", out _));
    }

    [Fact]
    public void Reward_icons_come_in_one_set_that_is_asked_for_again_when_it_failed()
    {
        var icons = _client.Get<IIconsSpriteProvider>();
        KnowsServer();
        var failed = _client.Game.Run(() => icons.GetIconMini(RewardType.Gold, default));
        _client.Awaits(failed);
        Assert.Null(failed.Result);

        _web.Write("catalogue.json", """
            {"version": "2", "assets": [{"key": "configuration/iconSprites", "kind": "data", "record": {"rewardReference": [
                {"type": 4, "miniIcon": "A"}, {"type": 4, "miniIcon": "B", "bigIcon": "B"}, {"type": 1, "bigIcon": "B"}]}}]}
            """);
        KnowsServer();
        _web.Asked.Clear();
        var (gold, bigGold, xp, bigXp, chips) = _client.Game.Run(() => (icons.GetIconMini(RewardType.Gold, default), icons.GetIconBig(RewardType.Gold, default),
            icons.GetIconMini(RewardType.Xp, default), icons.GetIconBig(RewardType.Xp, default), icons.GetIconBig(RewardType.Chips, default)));
        _client.Awaits(Task.WhenAll(gold, bigGold, xp, bigXp, chips));
        Assert.NotNull(gold.Result);
        Assert.Same(gold.Result, bigGold.Result);
        Assert.NotNull(bigXp.Result);
        Assert.True(xp.Result == null && chips.Result == null);
        Assert.Equal(["catalogue.json", "pictures/A.skp", "pictures/B.skp"], _web.Asked);
    }

    [Fact]
    public void A_reward_icon_is_waited_for_only_as_long_as_the_caller_wants()
    {
        var image = _client.Game.Run(() => _client.Game.Scenes.Root(SceneNames.LoginScreen)!.Child("Icon").Picture(Sprite.Plain));
        using var over = new CancellationTokenSource();
        var icons = _client.Get<IIconsSpriteProvider>();
        var (patient, hurried) = _client.Game.Run(() => (icons.SetIconBig(image, RewardType.Gold, over.Token), icons.GetIconBig(RewardType.Gold, default, TimeSpan.FromSeconds(1))));
        _client.Passes(0.9);
        Assert.False(hurried.IsCompleted || image.Shown);
        _client.Passes(0.2);
        Assert.True(hurried.IsCanceled && !patient.IsCompleted);
        _client.Run(over.Cancel);
        Assert.True(patient.IsCanceled && !image.Shown);
    }

    private void Asks(string name) => _client.Run(() => _loader.AssetName = name);

    private void KnowsServer() => _client.Run(() =>
    {
        _client.Game.Catalogue.Address = TestWeb.Address;
        _client.Get<ApplicationState>().DidSetRemoteAssets = true;
    });
}
