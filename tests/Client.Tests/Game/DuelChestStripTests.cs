using Client.Tests.Components.Common;
using GameLogic;
using GameUI;

namespace Client.Tests.Game;

/// <summary>The chest beside the dice, as it moves on.</summary>
public sealed class DuelChestStripTests : IDisposable
{
    private static readonly DuelChestReward[] _chests = [new(1000, "wooden"), new(5000, "silver"), new(10000, "golden")];

    private readonly TestWeb _web = new TestWeb().With("1", [.. _chests.Select(chest => $"ChestPreview/{chest.Chest}_straight")]);
    private readonly TestClient _client;
    private readonly DuelChestProgressView _strip;
    private readonly Image _ring;
    private readonly Image _picture;

    public DuelChestStripTests()
    {
        _client = new TestClient(new ClientOptions { Web = _web });
        _client.Run(() =>
        {
            _client.Game.Catalogue.Address = TestWeb.Address;
            _client.Get<ApplicationState>().DidSetRemoteAssets = true;
        });
        _strip = _client.Game.Run(() => _client.Game.Scenes.Root(SceneNames.LoginScreen)!.Canvas(Layers.Popups).Page.Child("Strip").Place(0, 0, 168, 186).Add<DuelChestProgressView>());
        (_ring, _picture) = (_strip.Node.Find("Ring")!.Need<Image>(), _strip.Node.Find("Window/Chest")!.Need<Image>());
    }

    public void Dispose() => _client.Dispose();

    [Fact]
    public void A_round_that_reaches_two_chests_shows_each_of_them()
    {
        Begins();
        var wooden = _picture.Sprite;
        Moves(to: 2, progress: 0.24f, missing: 3800);
        var seen = new List<(Sprite? Chest, float Most)>();
        for (var i = 0; i < 360; i++)
        {
            _client.Frame();
            if (seen.Count == 0 || seen[^1].Chest != _picture.Sprite)
                seen.Add((_picture.Sprite, 0));
            seen[^1] = (seen[^1].Chest, Math.Max(seen[^1].Most, _ring.FillAmount));
        }

        Assert.Equal(wooden, seen[0].Chest);
        Assert.Equal([1, 1, 0.24f], seen.Select(chest => chest.Most));
        Assert.Equal("3800 to go", Label());
    }

    [Fact]
    public void Pictures_that_come_late_show_the_chest_of_the_moment()
    {
        _web.IsSlow = true;
        Begins();
        Assert.Null(_picture.Sprite);
        Moves(to: 1, progress: 0.5f, missing: 2000);
        _client.Passes(1);
        for (var i = 0; i < 6; i++)
        {
            _web.Answers();
            _client.Passes(0.1);
        }

        Assert.NotNull(_picture.Sprite);
        Assert.Equal((0.5f, "2000 to go"), (_ring.FillAmount, Label()));
    }

    [Fact]
    public void The_last_chest_is_won_and_glitters_until_the_next_match()
    {
        Begins();
        Moves(to: 2, progress: 1, missing: -200, isFinal: true);
        _client.Passes(6);
        Moves(to: 2, progress: 1, missing: -900, isFinal: true);
        _client.Passes(1);
        var glitter = _strip.Node.Find("Glitter")!.Need<Sparks>();
        Assert.Equal((true, "Chest won!"), (_client.Game.Run(() => glitter.Emitting), Label()));

        Begins();
        Assert.Equal((false, "1000 to go", 0f), (_client.Game.Run(() => glitter.Emitting), Label(), _ring.FillAmount));
    }

    [Fact]
    public void A_table_with_a_single_chest_has_no_strip()
    {
        Begins(_chests[..1]);
        Assert.False(_ring.Node.ActiveInTree);
        Begins();
        Assert.True(_ring.Node.ActiveInTree);
    }

    private void Begins(DuelChestReward[]? chests = null)
    {
        _client.Run(() => _strip.SetupChests(chests ?? _chests, new DuelChestUpdateData(_chests[0], 0, 0, 1000, false)));
        _client.Passes(0.5);
    }

    private void Moves(int to, float progress, int missing, bool isFinal = false) =>
        _client.Run(() => _strip.UpdateProgress(new DuelChestUpdateData(_chests[to], to, progress, missing, isFinal)));

    private string Label() => _strip.Node.Find("Points/Text")!.Need<Label>().Letters;
}
