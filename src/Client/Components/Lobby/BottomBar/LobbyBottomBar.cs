using static Core.SetBottomBarButtonSignal;

namespace Components.Lobby;

/// <summary>What the bar at the foot shows; screens set it by signals.</summary>
public interface ILobbyBottomBar
{
    SetBottomBarSignal.Type Type { set; }
    BottomBarButton ActiveButton { set; }
}

public interface IReactiveLobbyBottomBar
{
    ILive<SetBottomBarSignal.Type> TypeStream { get; }
    ILive<BottomBarButton> ActiveButtonStream { get; }
}

public sealed class LobbyBottomBar : ILobbyBottomBar, IReactiveLobbyBottomBar
{
    private readonly Live<SetBottomBarSignal.Type> _type = new();
    private readonly Live<BottomBarButton> _activeButton = new(BottomBarButton.Home);

    public SetBottomBarSignal.Type Type { set => _type.Value = value; }
    public BottomBarButton ActiveButton { set => _activeButton.Value = value; }

    public ILive<SetBottomBarSignal.Type> TypeStream => _type;
    public ILive<BottomBarButton> ActiveButtonStream => _activeButton;
}
