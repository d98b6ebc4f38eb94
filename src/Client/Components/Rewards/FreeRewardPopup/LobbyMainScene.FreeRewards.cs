using Components.FreeRewardPopup;
using Components.Shop;

namespace Components.Lobby;

public sealed partial class LobbyMainScene
{
    partial void SettleFreeRewards(Node place) => Settle(new FreeRewardsButtonInstaller(Gift(place, Ramp.Coral, Art.Icons.Gift, Captions.Gifts.Title)));

    partial void SettleFreeDie(Node place) => Settle(new FreeDieButtonInstaller(Gift(place, Ramp.Purple, Art.Icons.PowerDie, Captions.Gifts.FreeDie)));

    private static LobbyFreeItemView Gift(Node place, Ramp ramp, string picture, string caption) =>
        place.Add(new LobbyFreeItemView(place.Add(new LobbySideButton(ramp, picture, caption))));
}
