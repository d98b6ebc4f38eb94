using Components.Shop;
using Protocol.Settings;

namespace Components.Chest;

/// <summary>What the popup says of a chest: one in a slot, or one that is sold. Empty ranges aren't shown.</summary>
public sealed class ChestPopupModel
{
    public Live<string> Name { get; } = new("");
    public Live<string> ChipsRewardRange { get; } = new("");
    public Live<string> PowerDiceRewardRange { get; } = new("");
    public Live<string> PartsRewardRange { get; } = new("");
    public Live<bool> SpeedUpAbility { get; } = new();

    /// <summary>Gold.</summary>
    public Live<int> CostForUnlock { get; } = new();

    /// <summary>It is sold for money; otherwise it lies in a slot.</summary>
    public Live<bool> PaidForMoney { get; } = new();
    public Live<string> PriceCurrencyFormat { get; } = new("");

    /// <summary>What the store calls it.</summary>
    public string ProductId { get; private set; } = "";

    /// <summary>Parts that are always inside.</summary>
    public Live<IReadOnlyList<GuaranteedParts>> GuaranteedParts { get; } = new([]);

    /// <summary>A purchase is on its way.</summary>
    public Live<bool> IsRequesting { get; } = new();

    /// <summary>What a chest in a slot may hold.</summary>
    public void Show(ChestSlotModel slot, ChestKind kind)
    {
        Show(kind);
        CostForUnlock.Value = slot.CostForUnlock.Value;
        (SpeedUpAbility.Value, PaidForMoney.Value) = (true, false);
        GuaranteedParts.Value = [];
    }

    public void ShowForSale(ChestKind kind, StoreItem item)
    {
        Show(kind);
        ProductId = item.Id;
        CostForUnlock.Value = -1;
        (SpeedUpAbility.Value, PaidForMoney.Value, IsRequesting.Value) = (false, true, false);
        PriceCurrencyFormat.Value = item.PriceText;
        GuaranteedParts.Value = kind.GuaranteedParts;
    }

    /// <summary>"500-2K", or one number where both are the same, or nothing.</summary>
    public static string Range(int min, int max) => max == 0 ? "" : min == max ? min.KMBMaker() : $"{min.KMBMaker()}-{max.KMBMaker()}";

    private void Show(ChestKind kind)
    {
        Name.Value = kind.Name;
        ChipsRewardRange.Value = Range(kind.MinChipsReward, kind.MaxChipsReward);
        PowerDiceRewardRange.Value = Range(kind.MinPowerDiceReward, kind.MaxPowerDiceReward);
        PartsRewardRange.Value = $"{kind.PartsReward}";
    }
}
