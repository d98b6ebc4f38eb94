namespace GameLogic;

/// <summary>How far the local player has come towards the chests of his table.</summary>
public interface IDuelChestsInfoModel
{
    /// <summary>By rising points.</summary>
    List<DuelChestReward> Chests { get; }

    /// <summary>The chest that he is heading for, or the last one once he has reached it.</summary>
    int CurrentChestIndex { get; set; }

    /// <summary>0 or less when the last chest is reached.</summary>
    int PointsTillNextChest { get; set; }

    /// <summary>The way to the present chest, from 0 to 1. Only the first one may be overshot.</summary>
    float ProgressNormalized { get; set; }

    /// <summary>Later updates only.</summary>
    Observable<DuelChestUpdateData> OnChestUpdate { get; }
    void UpdateChest(DuelChestUpdateData data);
}

public sealed record DuelChestUpdateData(
    DuelChestReward CurrentChest,
    int CurrentChestIndex,
    float ProgressNormalized,
    int PointsUntilNextChest,
    bool FinalChestReached);

/// <summary>The strip beside the table that shows the chests.</summary>
public interface IDuelChestProgressView
{
    void SetupChests(IReadOnlyList<DuelChestReward> chests, DuelChestUpdateData info);

    /// <summary>The player has no slot for another chest.</summary>
    void ShowNoRoom();

    /// <summary>As at a table without chests.</summary>
    void ResetView();
}

public sealed class DuelChestsInfoModel : IDuelChestsInfoModel
{
    private readonly Subject<DuelChestUpdateData> _chestUpdates = new();

    public List<DuelChestReward> Chests { get; } = [];
    public int CurrentChestIndex { get; set; }
    public int PointsTillNextChest { get; set; }
    public float ProgressNormalized { get; set; }
    public Observable<DuelChestUpdateData> OnChestUpdate => _chestUpdates;

    public void UpdateChest(DuelChestUpdateData data) => _chestUpdates.OnNext(data);
}
