using static Core.SetBottomBarButtonSignal;

namespace Components.Lobby;

/// <summary>What the bar at the foot shows; screens set it by signals.</summary>
public sealed class LobbyBottomBar
{
    public Live<SetBottomBarSignal.Type> Type { get; } = new();
    public Live<BottomBarButton> ActiveButton { get; } = new(BottomBarButton.Home);
}
