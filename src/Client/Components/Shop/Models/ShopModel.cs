namespace Components.Shop;

public interface IShopModel
{
    /// <summary>Gold for new lots at once.</summary>
    int CostForUpdateLots { get; set; }

    /// <summary>Seconds until there are new lots anyway.</summary>
    int TimerToReset { get; set; }
}

public sealed class ShopModel : IShopModel
{
    private readonly Live<int> _timerToReset = new();

    public int CostForUpdateLots { get; set; }
    public int TimerToReset { get => _timerToReset.Value; set => _timerToReset.Value = value; }
    public ILive<int> TimerToResetReactive => _timerToReset;
}
