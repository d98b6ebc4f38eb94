using Components.VIP;
using Protocol;
using Protocol.Messages;
using Protocol.Settings;
using Reward = Protocol.Settings.Reward;

namespace Client.Tests.Components.VIP;

public sealed class VipWindowTests : IDisposable
{
    private readonly WholeClient _client = new();

    public VipWindowTests()
    {
        _client.Hears(ServerEvent.Of(News.Settings with { VipLevels = Levels }));
        Stands(2, 50);
    }

    /// <summary>Everything that a level can hold.</summary>
    public static IReadOnlyList<VipLevel> Levels { get; } =
    [
        Level(1, 0, new VipPerk(VipConst.Cashback, 1)),
        Level(2, 150, new VipPerk(VipConst.ChestSlot, -1), new VipPerk(VipConst.Cashback, 2)),
        Level(3, 400, new VipPerk(VipConst.ChestSlot, -1), new VipPerk(VipConst.Star, -1), new VipPerk(VipConst.Cashback, 3)),
    ];

    public void Dispose() => _client.Dispose();

    [Fact]
    public void What_the_player_has_gained_since_his_last_visit_happens_before_his_eyes()
    {
        Opens();
        Assert.Equal(new VipStanding(1, 0), Shown);
        Assert.Equal("(0/150)", Text("Level2/Progress"));

        // A second for each level, after a moment to look.
        _client.Passes(1.6);
        Assert.Matches(@"^\((?!0|150)\d+/150\)$", Text("Level2/Progress"));
        _client.Passes(3);
        Assert.Equal(new VipStanding(2, 50), Shown);
        Assert.Equal(("(with membership)", "(50/400)"), (Text("Level2/Progress"), Text("Level3/Progress")));

        // More comes in the middle of the way, and the last level has no end.
        Stands(2, 300);
        _client.Passes(2);
        Stands(3, 0);
        _client.Passes(5);
        Assert.Equal(new VipStanding(3, 0), Shown);
        Assert.False(_client.Find(SceneNames.Vip, "Buy").ActiveInTree);

        // Left and opened again, it stands still; less than he saw is shown at once.
        Leaves();
        Stands(1, 10);
        Opens();
        Assert.Equal(new VipStanding(1, 10), Shown);
    }

    [Fact]
    public void A_membership_that_ends_before_the_players_eyes_leaves_the_offer()
    {
        _client.Run(() => Player.MembershipTimeLeft = 4);
        _client.Run(() => _client.Get<VIPModel>(SceneNames.Root).Membership.Value = new VipLot("vip_7d", 150, 7, IsActive: true));
        Opens();
        Assert.StartsWith("You’re in the club!", Text("Banner/Description"));
        Assert.Equal("", Text("Level1/Progress"));
        _client.Passes(5);
        Assert.Equal(("7 days of membership", "(with membership)"), (Text("Banner/Description"), Text("Level1/Progress")));
    }

    [Fact]
    public void A_level_lists_what_is_new_and_the_banner_sums_up_all()
    {
        Opens();
        Assert.Equal(["3% of a lost duel bet comes back", "One more league star for every duel you win", "Plus all perks of the levels before"],
            Labels("Level3").Where(text => text.Contains("duel") || text.Contains("perks")).Order());
        Assert.Contains("x2000", Labels("Banner"));
        Assert.Contains("2%", Labels("Banner"));
    }

    private static VipLevel Level(int level, int points, params VipPerk[] perks) =>
        new(level, perks, [new Reward(RewardType.Gold, "Gold", 1)], [new Reward(RewardType.Chips, "Chips", 1000)], points);

    private IPlayerGlobalData Player => _client.Get<IPlayerGlobalData>(SceneNames.Root);
    private VipStanding Shown => _client.Run(() => _client.Get<VipProgressCache>(SceneNames.Root).Shown);

    private void Stands(int level, int points) => _client.Run(() => (Player.VIPLevel, Player.VIPPointsOnLevel) = (level, points));

    private void Opens()
    {
        _client.Run(() => _client.Director.LoadAndActivate(SceneNames.Vip));
        _client.Passes(0.5);
    }

    private void Leaves()
    {
        _client.Run(() => _client.Director.Deactivate(SceneNames.Vip, false));
        _client.Passes(0.5);
    }

    private string Text(string path) => _client.Run(() => path.Split('/').Aggregate(_client.Game.Scenes.Root(SceneNames.Vip)!, (node, name) => node.Find(name)!).Need<Label>().Text);

    private string[] Labels(string node) => _client.Run(() => _client.Find(SceneNames.Vip, node).Below<Label>().Select(label => label.Text).ToArray());
}
