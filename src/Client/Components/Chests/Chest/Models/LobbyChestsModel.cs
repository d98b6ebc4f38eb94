namespace Components.Chest;

public sealed class LobbyChestsModel(Clock clock)
{
    public IReadOnlyList<ChestSlotModel> ChestSlots { get; } = [new(clock), new(clock), new(clock), new(clock)];

    /// <summary>Chests that came from matches since the slots were told.</summary>
    public int Won { get; set; }

    /// <summary>There is a slot for another one. Without it no match brings any.</summary>
    public bool HasRoom => ChestSlots.Count(slot => slot.State.Value == ChestSlotState.Empty) > Won;

    public FreeChest FreeChest { get; } = new(clock);

    /// <summary>The slot tapped last; -1 before any was.</summary>
    public int CurrentChestSlotIndex { get; set; } = -1;
    public ChestSlotModel? CurrentSlot => ChestSlots.ElementAtOrDefault(CurrentChestSlotIndex);
}
