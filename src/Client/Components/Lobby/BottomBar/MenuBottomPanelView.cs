using Components.TournamentLobby;
using Components.VIP;
using static Core.SetBottomBarButtonSignal;

namespace Components.Lobby;

/// <summary>The bar at the foot of the lobby.</summary>
public sealed class MenuBottomPanelView
{
    public required Node MainBar { get; init; }
    public required VipLevelsBarView VipLevelsBar { get; init; }
    public required TournamentBarView TournamentBar { get; init; }

    /// <summary>One for each screen that is there.</summary>
    public required IReadOnlyDictionary<BottomBarButton, MenuBottomButton> Tabs { get; init; }

    public SetBottomBarSignal.Type BarType
    {
        set
        {
            MainBar.Active = value == SetBottomBarSignal.Type.Main;
            VipLevelsBar.Node.Active = value == SetBottomBarSignal.Type.VIPLevels;
            TournamentBar.Node.Active = value == SetBottomBarSignal.Type.Tournament;
        }
    }
}
