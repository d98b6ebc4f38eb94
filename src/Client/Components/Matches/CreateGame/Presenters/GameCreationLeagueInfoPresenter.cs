namespace Components.CreateGame;

public sealed class GameCreationLeagueInfoPresenter(IReactivePlayerGlobalData player, LadderSystem ladder, GameCreationScreen screen) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        disposables.Add(player.LeagueId.Subscribe(id => screen.LeagueBanner.SetCurrentLeague(id, ladder.IsLegend(id))));
        disposables.Add(player.Stars.Subscribe(screen.LeagueBanner.SetProgress));
        disposables.Add(ladder.TimeLeftReactive.Subscribe(screen.LeagueBanner.SetTimeLeft));
    }
}
