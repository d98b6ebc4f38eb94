namespace Components.Events;

/// <summary>Lets the player open one event after the other for as long as he is on this screen.</summary>
public sealed class EventsHubSelectionSequenceChain(
    ActiveEvents events,
    EventHubView view,
    EventHubActionSource actions,
    ShowEventSequenceChain showEvent,
    EventsHubEnterTournamentCommand enterTournament,
    IFeatureLockLevels features,
    IPlayerGlobalData player,
    TriggerFeatureCommand triggerFeature,
    SceneTransitionController scenes) : IActionCommandAsync
{
    public async Task Execute(CancellationToken token)
    {
        try
        {
            events.VisitAll();
            if (view.Tournament is { } tournament)
            {
                triggerFeature.Execute(FeatureType.Tournaments, !features.FeatureViewed(FeatureType.Tournaments, player.PlayerId));
                tournament.Active = true;
            }
            while (true)
            {
                actions.Initialize(token);
                if ((await actions.Task).Event is { } type)
                    await Show(type, token);
                else
                    enterTournament.Execute();
            }
        }
        finally
        {
            // The next visit begins with what is on then.
            scenes.UnloadWhenHidden(SceneNames.EventsHub);
        }
    }

    /// <summary>However an event ends, the player is back here and may choose another.</summary>
    private async Task Show(EventTypeId type, CancellationToken token)
    {
        try
        {
            await showEvent.Execute(type, token);
        }
        catch (Exception error) when (!token.IsCancellationRequested)
        {
            if (error is not OperationCanceledException)
                Debug.LogExceptionForReport(error);
        }
    }
}

public sealed class EventsHubEnterTournamentCommand(SceneTransitionController scenes, Signals signals) : IActionCommand
{
    public void Execute()
    {
        signals.Fire(SetTopBarSignal.SubMain);
        signals.Fire(ConfigTopBarSignal.OnlyBack);
        signals.Fire(ChangeLobbyBlurSignal.Blur);
        scenes.MakeTransition(SceneNames.TournamentGame, SceneNames.EventsHub);
        scenes.LoadAndDeactivate(SceneNames.Game, false);
    }
}
