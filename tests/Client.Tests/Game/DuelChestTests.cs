using GameLogic;
using GameLogic.Commands;
using Protocol.Messages;
using Protocol.Settings;

namespace Client.Tests.Game;

public class DuelChestTests
{
    [Theory]
    [InlineData(-500, 0, -0.5f, 1500, false)]
    [InlineData(999, 0, 0.999f, 1, false)]
    [InlineData(1000, 1, 0, 4000, false)]
    [InlineData(6200, 2, 0.24f, 3800, false)]
    [InlineData(10000, 2, 1, 0, true)]
    [InlineData(12000, 2, 1, -2000, true)]
    public void The_total_leads_from_chest_to_chest(int total, int chest, float progress, int missing, bool isLast)
    {
        using var table = new TestTable();
        var model = table.Get<DuelChestsInfoModel>();
        model.Chests.AddRange([new DuelChestReward(1000, "wooden"), new DuelChestReward(5000, "silver"), new DuelChestReward(10000, "golden")]);
        DuelChestUpdateData? update = null;
        model.OnChestUpdate.Subscribe(data => update = data);

        table.Board.GetCurrentRound()!.Score = total;
        table.Get<UpdateDuelChestCurrentInfoCommand>().Run();
        Assert.Equal(new DuelChestUpdateData(model.Chests[chest], chest, progress, missing, isLast), update);
    }

    [Fact]
    public void Settings_that_come_during_the_match_bring_their_chests_with_the_next_round()
    {
        using var table = new TestTable();
        var model = table.Get<DuelChestsInfoModel>();
        table.Client.Run(() => table.Room.Bet = 100);
        table.EndsRound("collect", 1200);
        Assert.Empty(model.Chests);

        table.Says(ServerEvent.Of(News.Settings with { Duel = new DuelTables(1, [News.Duel(1, 100, chests: [new ChestTier(1000, "wooden"), new ChestTier(5000, "silver")])]) }));
        table.TakeErrors();
        table.EndsRound("collect", 800);
        Assert.Equal((1, 3000), (model.CurrentChestIndex, model.PointsTillNextChest));
    }
}
