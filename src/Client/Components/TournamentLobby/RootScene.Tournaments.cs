using Components.CreateGame;
using Components.TournamentLobby;

namespace Core;

public sealed partial class RootScene
{
    partial void InstallTournaments(Bindings bind) => bind.Install<TournamentSharedModelInstaller>();
}
