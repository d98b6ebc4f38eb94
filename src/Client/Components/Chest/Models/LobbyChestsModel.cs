namespace Components.Chest;

public sealed class LobbyChestsModel(Clock clock)
{
    public IReadOnlyList<ChestSlotModel> ChestSlots { get; } = [new(clock), new(clock), new(clock), new(clock)];
    public FreeChest FreeChest { get; } = new(clock);

    /// <summary>The slot tapped last; -1 before any was.</summary>
    public int CurrentChestSlotIndex { get; set; } = -1;
    public ChestSlotModel? CurrentSlot => ChestSlots.ElementAtOrDefault(CurrentChestSlotIndex);
}
