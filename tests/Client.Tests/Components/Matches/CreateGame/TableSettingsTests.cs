using Components.Common;
using Components.CreateGame;
using Components.GameServices;
using Protocol;
using Protocol.Messages;
using DuelTables = Protocol.Settings.DuelTables;
using RiskTables = Protocol.Settings.RiskTables;

namespace Client.Tests.Components.CreateGame;

public sealed class TableSettingsTests : IDisposable
{
    private readonly Core.Network.Line _line = new();
    private readonly PlayerGlobalData _player = new() { Level = 3, LeagueId = 1, VIPLevel = 2 };
    private readonly DuelGameModel _duel = new();
    private readonly RiskGameModel _risk = new();
    private readonly LadderSystem _ladder;
    private readonly VIPModel _vip;
    private readonly FeatureLockLevels _features;

    public TableSettingsTests()
    {
        var prefs = new Prefs(new Log());
        _ladder = new LadderSystem(_line.Game.Clock);
        _features = new FeatureLockLevels(prefs);
        _vip = new VIPModel(_line.Game.Clock);
        _ladder.Leagues.Add(new League { Id = 0, TotalStars = 10 });
        _ladder.Leagues.Add(new League { Id = 1, TotalStars = 10, StarsOnWin = 2, StarsOnLose = -1, WinType = "win_type1", LoseType = "loss_type1" });
        _vip.Levels.Add(new VIPLevelModel { VIPLvl = 2, Perks = [new Perk(VipConst.Star, 1)] });
    }

    public void Dispose() => _line.Dispose();

    [Fact]
    public void A_duel_table_counts_the_players_league_and_vip_level()
    {
        Hears(new DuelTables(0.95f,
        [
            News.Duel(0, 0),
            News.Duel(4, 500, level: 4) with { DeltaStarsWin = 1, DeltaStarsLose = -2, DobrixPointsWin = 20, DobrixPointsLose = 8 },
        ]));
        var table = (DuelTable)_duel.BetSwitcher.Tables[1];
        Assert.Equal((true, 3, -2, 0), (table.IsLocked, table.DeltaStarsWin, table.DeltaStarsLose, _duel.BetSwitcher.CurrentBetIndex));
        Assert.True(table.AdditionalLosePenalty);
        Assert.Equal([(RewardType.Chips, 950, "950"), (RewardType.Fp, 20, "<color=#1F7A2C>20</color> <color=#B8263C>(8)</color>")], Rewards(table));
        Assert.True(_duel.BetSwitcher.Tables[0] is DuelTable { PracticeTable: true, Rewards: [] });

        (_player.LastGameIsLost, _player.MembershipTimeLeft) = (true, 60);
        _features.GetFeature(FeatureType.BattlePass).UnlockLevel = 4;
        Hears(new DuelTables(0.53f, [News.Duel(1, 50, level: 3) with { DeltaStarsWin = 1, DeltaStarsLose = -2 }]));
        table = (DuelTable)Assert.Single(_duel.BetSwitcher.Tables);
        Assert.Equal((false, 4, -3), (table.IsLocked, table.DeltaStarsWin, table.DeltaStarsLose));
        Assert.Equal([(RewardType.Chips, 52, "52")], Rewards(table));
    }

    [Fact]
    public void A_risk_match_pays_by_the_selected_multiplier()
    {
        (_risk.PowerDice, _risk.MultiplierIndex) = (true, 3);
        new HandleRiskSetupCommand(_risk, _player, new UpdateRiskRewardsForTableCommand(_risk)).Hear(News.Settings with
        {
            Risk = new RiskTables(
                1,
                2,
                [new(2, 2000, 1500, false), new(0.53f, 0, 0, false), new(8, 0, 0, false), new(20, 0, 0, false), new(30, 0, 0, true)],
                [News.Risk(1, 500, 1), News.Risk(2, 100, 9)]),
        });
        Assert.Equal((false, 0, 2), (_risk.PowerDice, _risk.MultiplierIndex, _risk.GetCurrentMultiplier().Coef));
        Assert.Equal([FeatureType.RiskModifierX1, FeatureType.RiskModifierX2, FeatureType.RiskModifierX8, FeatureType.RiskModifierX30, FeatureType.RiskModifierX30],
            _risk.Multipliers.Select(multiplier => multiplier.FeatureType));
        Assert.Equal([(RewardType.Chips, 1000, "1000"), (RewardType.Xp, 500, "500")], Rewards(_risk.BetSwitcher.Tables[0]));

        _risk.MultiplierIndex = 1;
        new UpdateRiskRewardsForTableCommand(_risk).Execute(1);
        Assert.Equal(52, _risk.BetSwitcher.Tables[1].Rewards[0].Value);
    }

    [Fact]
    public void Rooms_are_made_for_what_was_chosen()
    {
        _duel.BetSwitcher.Tables.Add(new DuelTable { Bet = 500 });
        _risk.BetSwitcher.Tables.Add(new StandardTable { Bet = 100 });
        _duel.BetSwitcher.CurrentBetIndex = _risk.BetSwitcher.CurrentBetIndex = 0;
        _risk.Multipliers.Add(new Multiplier { Coef = 2 });
        _risk.Multipliers.Add(new Multiplier { Coef = 8 });
        (_risk.MultiplierIndex, _risk.PowerDice) = (1, true);
        var info = new ClientRoomInfo();
        var (duel, friend, risk) = (new CreateDuelRoomCommand(_duel, _line.Client, info),
            new CreateRoomForFriendCommand(new GameVsFriendCreation { Bet = 250 }, _line.Client, info), new CreateRiskRoomCommand(_risk, _line.Client, info));

        var random = Asks<JoinRandomRoom>(duel);
        Assert.Equal(("C0=500 AND C1=0", 2), (random.Filter, random.ExpectedMaxPlayers));
        duel.IsCreating = true;
        AssertRoom(Asks<CreateRoom>(duel), 2, null, ["C0", "C1"], new() { { "C0", 500 }, { "C1", false }, { "logicName", "dobrix" } });
        AssertRoom(Asks<CreateRoom>(friend), 2, null, ["C0", "C1"], new() { { "C0", 250 }, { "C1", true }, { "logicName", "dobrix" } });
        Assert.True(info.IsRoomForFriend);
        AssertRoom(Asks<CreateRoom>(risk), 1, 60_000, ["C0", "C2", "C3"], new() { { "C0", 100 }, { "C2", true }, { "C3", 8f }, { "logicName", "dobrix" } });
        Assert.False(info.IsRoomForFriend);
    }

    private T Asks<T>(ICommand command) where T : Request
    {
        _line.Game.Run(() => command.Execute());
        _line.Frame();
        var asked = Assert.IsType<T>(_line.Asked[^1]);
        _line.Tells(new RoomRefused(1, "Not now."));
        return asked;
    }

    private static void AssertRoom(CreateRoom asked, int players, int? ttl, string[] lobby, Table properties)
    {
        var options = asked.Options;
        Assert.Equal((players, ttl, "dobrix"), (options.MaxPlayers, options.EmptyRoomTtl, Assert.Single(options.Plugins)));
        Assert.Equal(lobby, options.LobbyProperties);
        Assert.Equal(properties.AsEnumerable(), options.CustomProperties);
    }

    private void Hears(DuelTables tables) =>
        new HandleDuelSetupCommand(_duel, _player, _ladder, _vip, new UpdateDuelRewardsForTableCommand(_duel, _player, _features)).Hear(News.Settings with { Duel = tables });

    private static IEnumerable<(RewardType, int, string?)> Rewards(AbstractTable table) => table.Rewards.Select(reward => (reward.RewardType, reward.Value, reward.Name));
}
