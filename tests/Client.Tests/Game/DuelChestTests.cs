using GameLogic;
using GameLogic.Commands;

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
}
