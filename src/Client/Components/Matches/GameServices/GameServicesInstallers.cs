using Components.Analytics;
using Components.WaitingMatch;
using GameLogic;

namespace Components.GameServices;

/// <summary>The room, and what keeps the records of it up to date.</summary>
public sealed class LoadablesInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<LocalPlayerRemoteCupProvider>();
        bind.Single<LocalPlayerRemoteDiceProvider>();
        bind.Single<PlayerNetworkDataUpdater>().As<IInitialize>();
        bind.Single<ClientRoomInfo>();
        bind.Single<IGameVsFriendCreation, GameVsFriendCreation>();
        bind.Single<GameRoomData>().AsAll();
        bind.Single<BoostersUsageCounter>();
        bind.Single<DuelEndReport>();
        bind.Signal<MatchWaitsSignal>();
        bind.Signal<ChooseTableOfRoomSignal>();
        bind.Single<ReturnToMatchCommand>();
        bind.Single<ReturnToMatch>().AsInterfaces();
        bind.Single<TellWaitingMatch>().As(typeof(IEventAction));
        bind.Hears<RememberWaitingMatch>();
        bind.Single<TellMissedMatch>().As(typeof(IEventAction));
        bind.Single<TellMatchIsOver>();
        bind.Hears<ForgetWaitingMatchCommand>();
    }
}

/// <summary>The players whom the search, the match and the result share.</summary>
public sealed class IntermediateInfoInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<IntermediateLocalPlayerInfo>();
        bind.Single<IntermediateRemotePlayerInfo>();
        bind.Single<IntermediatePlayersInfo>().AtOnce();
    }
}
