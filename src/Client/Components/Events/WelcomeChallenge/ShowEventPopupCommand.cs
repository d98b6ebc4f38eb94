using Components.ShopRewards;

namespace Components.Events.WelcomeChallenge;

/// <summary>Opens the challenge's popup over the lobby, and ends when it is closed.</summary>
public sealed class ShowEventPopupCommand(
    EventDataService data,
    WelcomeChallengeModel model,
    EnsureSceneIsLoadedAndReadyCommand ensureLoaded,
    IResourceProvider<IWelcomeChallengeSequence> popup,
    IClearResponseAction responses,
    IContextManager contexts,
    SceneTransitionController scenes,
    ILoadingIndicator loading,
    ApplicationState applicationState,
    Clock clock) : IActionCommandAsync
{
    public async Task Execute(CancellationToken token)
    {
        if (!contexts.IsActive(ExecutionContext.Lobby) || applicationState.IsTutorialRunning)
            return;
        contexts.DeactivateContext(ExecutionContext.Lobby);
        contexts.ActivateContext(ExecutionContext.Event_Popup_Welcome_Challenge);
        var leadsBack = true;
        var moves = scenes.Moves;
        try
        {
            // Without an answer the popup shows what is known.
            await loading.During(data.Request(applyOnSuccess: true, token), clock);
            if (!model.Active)
                return;
            await ensureLoaded.Execute(SceneNames.Event_ProgressRewards, token);
            await scenes.UntilGiftsAreSeen(clock, token);
            // Who was led elsewhere meanwhile doesn't want it any more.
            if (scenes.Moves != moves)
                return;
            await popup.Get().Execute(token);
        }
        catch (OperationCanceledException)
        {
            leadsBack = false;
            throw;
        }
        finally
        {
            data.UpdateAutoShowConditions();
            responses.ClearResponse(EventDataService.InfoEvent);
            if (leadsBack)
                contexts.ReturnTo(ExecutionContext.Lobby, scenes);
            contexts.DeactivateContext(ExecutionContext.Event_Popup_Welcome_Challenge);
            ShowNextStage();
        }
    }

    private void ShowNextStage()
    {
        if (model.HasNextStage)
            data.ApplyRequestedState();
        model.Active = model.HasNextStage;
    }
}
