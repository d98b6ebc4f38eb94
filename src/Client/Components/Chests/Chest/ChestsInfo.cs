using Components.Lobby;
using Protocol.Lobby;

namespace Components.Chest;

public sealed class FreeChestInfo(LobbyChestsModel chests) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer)
    {
        var chest = chests.FreeChest;
        chest.TimeToUnlock = info.TimeToFreeChest;
        chest.State.Value = info.TimeToFreeChest == 0 ? FreeChestState.Ready : FreeChestState.Resetting;
        chest.IsRequesting.Value = false;
    }
}

public sealed class ChestSlotsInfo(LobbyChestsModel chests) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer)
    {
        chests.Won = 0;
        foreach (var (index, slot) in chests.ChestSlots.Index())
        {
            if (info.Chests.FirstOrDefault(chest => chest.Slot == index) is not { } chest)
            {
                slot.State.Value = ChestSlotState.Empty;
                slot.IsRequesting.Value = false;
                continue;
            }
            slot.Id = chest.Id;
            slot.Name.Value = chest.Kind.ToLowerInvariant();
            slot.TimeItTakes.Value = chest.TimeItTakes;
            slot.Follow(chest.TimeToUnlock, chest.CostToOpenNow);
        }
    }
}
