using System.Text.Json;

namespace GameLogic.Commands;

/// <summary>Finds the chests that the table of this duel offers.</summary>
/// <param name="view">None where nothing is drawn.</param>
public sealed class SetupDuelChestCommand(
    IResponseCache responses,
    IDuelChestsInfoModel chests,
    IGameRoomData room,
    IDuelChestProgressView? view = null) : GameCommand
{
    private const byte DuelTables = 1;

    private DuelSettings? _settings;

    public override ExecutionResult Execute()
    {
        if (room.IsSinglePlayer())
            return Fail(FailureReason.ContextRestriction);
        chests.Chests.Clear();
        chests.Chests.AddRange(OfTable(room.Bet));
        if (chests.Chests.Count == 0)
        {
            view?.ResetView();
            return Fail();
        }

        var first = chests.Chests[0];
        chests.CurrentChestIndex = 0;
        chests.ProgressNormalized = 0;
        chests.PointsTillNextChest = first.Points;
        view?.SetupChests(chests.Chests, new DuelChestUpdateData(first, 0, 0, first.Points, FinalChestReached: false));
        return ExecutionResult.Success;
    }

    private IReadOnlyList<DuelChestReward> OfTable(int bet) =>
        (_settings ??= Read())?.Tables.FirstOrDefault(table => table.Bet == bet)?.Chests ?? [];

    private DuelSettings? Read()
    {
        var settings = responses.GetMasterEventResponse(NetworkCodes.Master.RiskAndDuelSetup)?.Value as Table;
        try
        {
            return settings?[DuelTables] is string json ? JsonSerialization.FromJson<DuelSettings>(json) : null;
        }
        catch (JsonException error)
        {
            Debug.LogExceptionForReport(error);
            return null;
        }
    }

    private sealed record DuelSettings(IReadOnlyList<DuelTable> Tables);

    private sealed record DuelTable(int Bet, IReadOnlyList<DuelChestReward> Chests);
}
