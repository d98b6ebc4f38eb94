using Components.BattlePass;

namespace Components.Lobby;

public sealed partial class LobbyMainScene
{
    partial void SettleSeason(Node place) => Settle(new BattlePassLobbyInstaller(place.Add<LobbyBattlePassPanelView>()));
}
