namespace Core;

public sealed class ShowUpdateLotsPopupSignal;

public sealed class UpdateLotsSignal;

public sealed class SetProductLoaderStateSignal
{
    public string productId = "";
    public bool isPurchasing;
}

public sealed class SetShopSectionSignal
{
    public enum Type { Special = 0, Bank = 1, Shop = 2 }

    public static readonly SetShopSectionSignal SpecialSection = new() { SectionType = Type.Special };
    public static readonly SetShopSectionSignal BankSection = new() { SectionType = Type.Bank };
    public static readonly SetShopSectionSignal ShopSection = new() { SectionType = Type.Shop };

    public Type SectionType { get; init; }
}

public sealed class SetShopFocusCategorySignal
{
    public string FocusCategory { get; init; } = "";
}
