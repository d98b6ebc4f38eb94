namespace Protocol.Lobby;

/// <summary>Lets a chest begin to open.</summary>
[Request(NetworkCodes.Master.ActivateChest)]
public sealed record StartChest(int Id);

/// <param name="TimeToUnlock">Seconds.</param>
/// <param name="CostToOpenNow">Gold.</param>
[Answer(NetworkCodes.Master.ActivateChest)]
public sealed record ChestStarted(bool IsAccepted, int Id, int TimeToUnlock, [Key(4)] int CostToOpenNow);

/// <summary>Opens a chest of the lobby's slots: one that is ready for nothing, any other for gold.</summary>
[Request(NetworkCodes.Master.OpenChest)]
public sealed record OpenChest(int Id, string Currency = "gold");

/// <summary>A chest of the lobby's slots is open, and what was in it is the player's.</summary>
[Answer(NetworkCodes.Master.OpenChest)]
public sealed record ChestOpened(bool IsOpen, string Kind = "", IReadOnlyList<Table>? Prizes = null);

/// <summary>The same for a chest that never lay in a slot: a bought one, or a reward.</summary>
[Event(NetworkCodes.Master.OpenChest)]
public sealed record ChestGiven(bool IsOpen, string Kind = "", IReadOnlyList<Table>? Prizes = null);

[Request(NetworkCodes.Master.OpenFreeChest)]
public sealed record OpenFreeChest;

[Answer(NetworkCodes.Master.OpenFreeChest)]
public sealed record FreeChestOpened(bool IsOpen, IReadOnlyList<Table>? Prizes = null);

/// <summary>Something that was in a chest. Its entries depend on its kind, which stands first.</summary>
public abstract record ChestPrize(string Kind)
{
    /// <exception cref="ProtocolException">The table is no prize.</exception>
    public static ChestPrize Read(Table table) => table.Get<string>(0) == PartsPrize.KindName
        ? TableRecord.Read<PartsPrize>(table)
        : TableRecord.Read<CurrencyPrize>(table);

    public static IReadOnlyList<Table> ToTables(IEnumerable<ChestPrize> prizes) => [.. prizes.Select(TableRecord.ToTable)];
}

/// <param name="Kind">"Chips", "PowerDice", "Gold" or "VipPoints".</param>
public sealed record CurrencyPrize(string Kind, int Amount) : ChestPrize(Kind);

/// <summary>Parts of a die or a cup of the collection.</summary>
/// <param name="Name">A text's key.</param>
/// <param name="Preview">A picture's address.</param>
/// <param name="RewardAmount">What finding the last part brings, or what is paid for parts that nobody needs any more; else 0.</param>
/// <param name="IsDuplicate">The player has all of it already.</param>
/// <param name="Rarity">Of the item, in small letters.</param>
public sealed record PartsPrize(
    string Kind, string Name, string Preview, int Amount, RewardType RewardType, int RewardAmount, bool IsDuplicate, string Rarity = "") : ChestPrize(Kind)
{
    public const string KindName = "Collection";
}
