using Components.Lobby;
using Protocol.Lobby;

namespace Components.Chest;

public sealed class FreeChestInfo(LobbyChestsModel chests) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer)
    {
        var chest = chests.FreeChest;
        chest.TimeToUnlock = info.TimeToFreeChest;
        chest.State.Value = info.TimeToFreeChest == 0 ? FreeChestState.Ready : FreeChestState.Reseting;
        chest.IsRequesting.Value = false;
    }
}

public sealed class ChestSlotsInfo(LobbyChestsModel chests) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer)
    {
        chests.Won = 0;
        foreach (var slot in chests.ChestSlots)
        {
            slot.State.Value = ChestSlotState.Empty;
            slot.IsRequesting.Value = false;
        }
        foreach (var chest in info.Chests.Where(chest => chest.Slot >= 0 && chest.Slot < chests.ChestSlots.Count))
        {
            var slot = chests.ChestSlots[chest.Slot];
            slot.Id = chest.Id;
            slot.Name.Value = chest.Kind.ToLowerInvariant();
            slot.TimeToUnlock = chest.TimeToUnlock;
            slot.CostForUnlock.Value = chest.CostToOpenNow;
            slot.State.Value = chest.TimeToUnlock switch
            {
                < 0 => ChestSlotState.TapToUnlock,
                0 => ChestSlotState.ReadyToOpen,
                _ => ChestSlotState.Waiting,
            };
        }
    }
}
