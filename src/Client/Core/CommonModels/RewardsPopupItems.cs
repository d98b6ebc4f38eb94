namespace Core;

public interface ICollectedItem
{
    /// <summary>Name of its picture.</summary>
    string Preview { get; set; }
    RewardType RewardType { get; set; }
    int RewardAmount { get; set; }
}

public sealed class CollectedItem : ICollectedItem
{
    public string Preview { get; set; } = "";
    public RewardType RewardType { get; set; }
    public int RewardAmount { get; set; }
}

public interface IPurchasedItem
{
    string Name { get; set; }
    string Preview { get; set; }
    int Amount { get; set; }
    RewardType RewardType { get; set; }
}

public sealed class PurchasedItem : IPurchasedItem
{
    public string Name { get; set; } = "";
    public string Preview { get; set; } = "";
    public int Amount { get; set; }
    public RewardType RewardType { get; set; }
}

public sealed class InAppProducts
{
    /// <summary>The store's product ids.</summary>
    public List<string> Products { get; } = [];
}
