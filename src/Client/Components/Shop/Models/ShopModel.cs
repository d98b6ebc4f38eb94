using System.Text.Json;
using Components.Lobby;
using Protocol.Lobby;
using Section = Core.SetShopSectionSignal.Type;

namespace Components.Shop;

/// <summary>A badge on something that many buy, or that is cheap.</summary>
public enum PromoType { None = 0, MostPopular = 1, BestDeal = 2 }

public enum ItemType
{
    /// <summary>Sold for money, in the platform's store.</summary>
    Product = 0,

    /// <summary>Sold for gold.</summary>
    Lot = 1,

    /// <summary>Sold for money on a banner.</summary>
    Offer = 2,
}

/// <summary>What the shop has, as the server told it.</summary>
public sealed class ShopModel(Clock clock)
{
    private readonly AutoStartingTimer _timerToReset = new(clock);

    public Live<Section> CurrentSection { get; } = new();
    public LiveList<Category> Categories { get; } = new();

    /// <summary>Gold for new lots at once.</summary>
    public int CostForUpdateLots { get; set; }

    /// <summary>Seconds until there are new lots anyway.</summary>
    public int TimerToReset { set => _timerToReset.TimeLeft = value; }
    public ILive<int> TimerToResetReactive => _timerToReset.TimeLeftReactive;

    /// <summary>The name of a category that is to be looked at; null when that is done.</summary>
    public Live<string?> CategoryFocus { get; } = new();

    /// <summary>Tells whether there were rules to close; the back key asks before it leaves the shop.</summary>
    public Func<bool>? CloseRules { get; set; }

    public ShopItem? Find(string productId) =>
        Categories.SelectMany(category => category.Items).FirstOrDefault(item => item.ProductId == productId);

    /// <summary>Whether new lots would bring anything back. What is free comes back by itself.</summary>
    public bool HasGaps => Categories.SelectMany(category => category.Items)
        .Any(item => item.Type == ItemType.Lot && (item.Adverts.Value.Current > 0 || item is { Price: > 0, State.Value: ProductState.NotActive }));

    public bool HasAnything(Section section) => Categories.Any(category => category.Section == section && category.Items.Count > 0);
}

/// <param name="Name">The key of its title.</param>
public sealed record Category(int Id, string Name, int CountInRow, Section Section, IReadOnlyList<ShopItem> Items);

/// <summary>Something to buy. What is fixed tells whether a later one is the same; the rest can be watched.</summary>
public sealed class ShopItem(Clock clock)
{
    private readonly AutoStartingTimer _timeLeft = new(clock);

    public required string ProductId { get; init; }
    public required ItemType Type { get; init; }

    /// <summary>The key of its name; for a chest the chest's.</summary>
    public string Name { get; init; } = "";
    public string Preview { get; init; } = "";
    public int Amount { get; init; }

    /// <summary>Per cent more than the same money brings elsewhere.</summary>
    public int Extra { get; init; }
    public PromoType Promo { get; init; }
    public double Price { get; init; }

    /// <summary>What a press does: one of <see cref="StoreActions"/>.</summary>
    public string Action { get; init; } = "";
    public bool ShowInLobby { get; init; }

    /// <summary>False for what a small banner does at once.</summary>
    public bool OpensLarge { get; init; } = true;

    /// <summary>What an offer's banner shows.</summary>
    public IReadOnlyDictionary<string, JsonElement> Config { get; init; } = new Dictionary<string, JsonElement>();

    /// <summary>Adverts watched of those needed; -1 of -1 where none are.</summary>
    public Live<Progress> Adverts { get; } = new(new Progress(-1, -1));
    public Live<ProductState> State { get; } = new();

    /// <summary>A purchase is on its way.</summary>
    public Live<bool> IsPurchasing { get; } = new();

    /// <summary>Seconds for which an offer stands.</summary>
    public int SecondsLeft { set => _timeLeft.TimeLeft = value; }
    public ILive<int> ReactiveTimeLeft => _timeLeft.TimeLeftReactive;

    /// <summary>The same thing, told anew.</summary>
    public bool IsSameAs(ShopItem other) =>
        (ProductId, Type, Name, Preview, Amount, Extra, Promo, Price, Action) == (other.ProductId, other.Type, other.Name, other.Preview, other.Amount, other.Extra, other.Promo, other.Price, other.Action);

    public void TakeOver(ShopItem news) =>
        (Adverts.Value, State.Value, SecondsLeft) = (news.Adverts.Value, news.State.Value, news.ReactiveTimeLeft.Value);
}

public sealed class ShopLotsInfo(ShopModel shop) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer) => (shop.TimerToReset, shop.CostForUpdateLots) = (info.TimeToNewLots, info.CostOfNewLots);
}
