using Components.VIP;

namespace Components.Lobby;

public sealed partial class LobbyMainScene
{
    partial void SettleVip(Node place) => Settle(new VipLobbyButtonInstaller(place.Add<VipLobbyButtonView>()));
}
