using Components.Chest;
using Protocol.Lobby;

namespace GameLogic.Commands;

/// <summary>Finds the chests that the table of this duel offers; none to a player who has no slot for them.</summary>
/// <param name="view">None where nothing is drawn.</param>
public sealed class SetupDuelChestCommand(
    IResponseCache responses,
    IDuelChestsInfoModel chests,
    IGameRoomData room,
    LobbyChestsModel slots,
    IDuelChestProgressView? view = null) : GameCommand
{
    public override ExecutionResult Execute()
    {
        if (room.IsSinglePlayer())
            return Fail(FailureReason.ContextRestriction);
        chests.Chests.Clear();
        var offered = OfTable(room.Bet).ToList();
        if (offered.Count == 0)
        {
            view?.ResetView();
            return Fail();
        }
        if (!slots.HasRoom)
        {
            view?.ShowNoRoom();
            return Fail();
        }

        chests.Chests.AddRange(offered);
        var first = chests.Chests[0];
        chests.CurrentChestIndex = 0;
        chests.ProgressNormalized = 0;
        chests.PointsTillNextChest = first.Points;
        view?.SetupChests(chests.Chests, new DuelChestUpdateData(first, 0, 0, first.Points, FinalChestReached: false));
        return ExecutionResult.Success;
    }

    private IEnumerable<DuelChestReward> OfTable(int bet) =>
        responses.Last<LobbySettings>()?.Duel.Tables.FirstOrDefault(table => table.Bet == bet)?.Chests.Select(chest => new DuelChestReward(chest.Points, chest.Chest)) ?? [];
}
