using Components.CreateGame;
using Protocol.Realtime;

namespace Components.TournamentLobby;

/// <summary>What the lobby, the table and the results share about tournaments.</summary>
public sealed class TournamentSharedModelInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<TournamentCreation>().AsAll();
        bind.Single<Leaderboard>();
        bind.Single<TournamentRewardPopupModel>();
        bind.Single<ShowTournamentRewardCommand>().AsInterfaces();

        // Whoever comes back to a match after a restart can go on in the same tournament.
        bind.On<JoinedRoomSignal>().Calls((container, _) => container.Get<TournamentCreation>().Remember(container.Get<RealtimeClient>().CurrentRoom));
    }
}
