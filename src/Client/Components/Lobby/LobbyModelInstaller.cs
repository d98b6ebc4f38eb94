using Components.Profile;

namespace Components.Lobby;

/// <summary>What the lobby knows and other scenes read too.</summary>
public sealed class LobbyModelInstaller : Installer
{
    public override void Install(Bindings bind) => bind.Single<PlayerStatisticsData>().AsAll();
}
