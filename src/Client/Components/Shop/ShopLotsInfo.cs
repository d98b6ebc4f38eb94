using Components.Lobby;
using Protocol.Lobby;

namespace Components.Shop;

public sealed class ShopLotsInfo(IShopModel shop) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer) => (shop.TimerToReset, shop.CostForUpdateLots) = (info.TimeToNewLots, info.CostOfNewLots);
}
