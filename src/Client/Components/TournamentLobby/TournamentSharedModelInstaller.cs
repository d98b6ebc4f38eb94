namespace Components.TournamentLobby;

/// <summary>What the lobby, the table and the results share about tournaments.</summary>
public sealed class TournamentSharedModelInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<TournamentCreation>().AsAll();
        bind.Single<Leaderboard>();
        bind.Single<TournamentTimerBind>();
        bind.Single<Countdown<TournamentTimerBind>>().As<IInitialize>();
        bind.Single<TournamentsOutlook>();
        bind.Single<Countdown<TournamentsOutlook>>().As<IInitialize>();
        bind.Hears<HandleTournamentsOutlookCommand>();
        bind.Single<TournamentRewardPopupModel>();
        bind.Single<ShowTournamentRewardCommand>().AsInterfaces();
    }
}
