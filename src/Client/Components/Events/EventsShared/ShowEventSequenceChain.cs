namespace Components.Events;

/// <summary>
/// Opens an event's screen over whatever screen the player is on, and waits until he leaves it. However that ends, he finds
/// the other screen as it was, or the tables if he wants to play.
/// </summary>
public sealed class ShowEventSequenceChain(
    ActiveEvents events,
    IReadOnlyList<EventScreen> screens,
    EnsureSceneIsLoadedAndReadyCommand ensureLoaded,
    SceneTransitionController scenes,
    IContextManager contexts,
    Signals signals) : IActionCommandAsync<EventTypeId>
{
    /// <summary>Whether the game has a screen for such an event.</summary>
    public bool Knows(EventTypeId type) => screens.Any(screen => screen.Type == type);

    public async Task Execute(EventTypeId type, CancellationToken token)
    {
        events.Select(type);
        var below = contexts.TopContext;
        contexts.DeactivateContext(below);
        var plays = false;
        try
        {
            var screen = screens.First(screen => screen.Type == type);
            screen.Opening?.Invoke();
            await ensureLoaded.Execute(screen.Scene, token);
            token.ThrowIfCancellationRequested();
            plays = await screen.Sequence().Execute(token);
        }
        finally
        {
            events.Deselect();
            if (plays)
                MovePlayerToGameSelection();
            else
                contexts.ReturnTo(below, scenes);
        }
    }

    private void MovePlayerToGameSelection()
    {
        signals.Fire(SetTopBarSignal.SubMain);
        signals.Fire(ConfigTopBarSignal.OnlyBack);
        signals.Fire(SetBottomBarSignal.Hidden);
        signals.Fire(ChangeLobbyBlurSignal.Blur);
        scenes.Deactivate(SceneNames.EventsHub, true);
        scenes.MakeTransition(SceneNames.SelectGameScene, SceneNames.Lobby_Main);
        scenes.LoadAndDeactivate(SceneNames.Game, false);
    }
}

/// <summary>Opens an event from the lobby: for banners and the signs of single events.</summary>
public sealed class ShowEventFromLobbyCommand(ShowEventSequenceChain showEvent, ActiveEvents events, IContextManager contexts, ApplicationState state)
{
    public void Run(EventTypeId type)
    {
        if (contexts.TopContext == ExecutionContext.Lobby && !state.LobbyInputBlocked && events.Find(type) != null && showEvent.Knows(type))
            showEvent.Execute(type, CancellationToken.None).Detach();
    }
}
