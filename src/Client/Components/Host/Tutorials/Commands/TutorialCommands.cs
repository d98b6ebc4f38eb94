using Components.Analytics;

namespace Components.Tutorials;

/// <summary>Runs one tutorial by its name over whatever screen is open.</summary>
/// <returns>True when the player has seen all of it.</returns>
public sealed class TutorialsSystemSequenceChain(
    TutorialsConfigProvider tutorials,
    TutorialsModel model,
    SharedTutorialModel shared,
    TutorialViewManager view,
    TutorialInputLoopChain inputLoop,
    SceneScopeCancellationSource scope,
    SceneTransitionController scenes,
    LoadAndActivateSceneChain show,
    ITutorialDisableSceneCommand close,
    ApplicationState applicationState) : ITutorialsSystemSequenceChain
{
    public async Task<bool> Execute((string Name, bool DisableAfter) run, CancellationToken token)
    {
        if (tutorials.GetTutorialByName(run.Name) is not { Disabled: false } tutorial || shared.WasLeft(run.Name))
            return false;
        using var left = new CancellationTokenSource();
        var wasActive = shared.TutorialSceneActive;
        applicationState.IsTutorialRunning = shared.TutorialSceneActive = true;
        shared.Leave = Leave;
        (model.CurrentTutorial, model.StageIndex) = (tutorial, 0);
        try
        {
            if (!scenes.IsInSight(SceneNames.Tutorial_Overlay))
                await show.Execute(SceneNames.Tutorial_Overlay, token);
            if (!wasActive)
                view.ResetScreen();
            using var life = Token.Link(scope.Token, token, left.Token);
            await inputLoop.Execute(life.Token);
            return model.Complete;
        }
        catch (OperationCanceledException) when (left.IsCancellationRequested && !token.IsCancellationRequested)
        {
            // The player has had enough. For whoever waits, that is an end like any other.
            return false;
        }
        finally
        {
            shared.Leave = null;
            if (run.DisableAfter)
                await close.Execute(CancellationToken.None);
            applicationState.IsTutorialRunning = false;
        }

        bool Leave()
        {
            if (!view.IsOnTop)
                return false;
            shared.MarkLeft(run.Name);
            left.Cancel();
            return true;
        }
    }
}

/// <summary>Takes the overlay away.</summary>
public sealed class TutorialDisableTutorialSceneCommand(
    TutorialViewManager view, DeactivateLoadedSceneAsyncChain hide, UnloadSceneCommand unload, SharedTutorialModel shared, ApplicationState applicationState)
    : ITutorialDisableSceneCommand
{
    public async Task Execute(CancellationToken token)
    {
        view.StepAside();
        await hide.Execute(SceneNames.Tutorial_Overlay, token);
        await unload.Execute(SceneNames.Tutorial_Overlay, token);
        applicationState.IsTutorialRunning = shared.TutorialSceneActive = false;
    }
}

/// <summary>One step after the other.</summary>
public sealed class TutorialInputLoopChain(
    TutorialsModel model,
    TutorialsActionSource actions,
    TutorialStageSetupCommand setup,
    TutorialStageAftermathCommand aftermath,
    TutorialViewManager view,
    ISoundPlayer sounds,
    IAnalyticEvents analytics,
    Clock clock) : IActionCommandAsync
{
    public async Task Execute(CancellationToken token)
    {
        while (!token.IsCancellationRequested && model.CurrentStage is { } stage)
        {
            analytics.TutorialStageStarted(model.CurrentTutorial!.TutorialName, model.StageIndex);
            await HandleSingleInput(stage, token);
            model.StageIndex++;
        }
    }

    private async Task HandleSingleInput(TutorialStage stage, CancellationToken token)
    {
        if (stage.DelayBefore > 0)
            await clock.Seconds(stage.DelayBefore, token);
        using var race = Token.Link(token);
        try
        {
            actions.Initialize(race.Token);
            var answer = actions.Task;
            // Without the thing that it is about, a step asks for nothing.
            if (await setup.Execute(stage, token))
            {
                if (!answer.IsCompleted)
                    sounds.Play(stage.SoundOnStart);
                await Wait.First(race.Token, answer, clock.Until(() => view.IsTargetLost, race.Token));
                sounds.Play(stage.SoundOnInteract);
            }
        }
        finally
        {
            race.Cancel();
        }
        await aftermath.Execute(stage, token);
        if (stage.DelayAfterCompletion > 0)
            await clock.Seconds(stage.DelayAfterCompletion, token);
    }
}

/// <returns>False when the thing that the step is about wasn't found.</returns>
public sealed class TutorialStageSetupCommand(TutorialViewManager view) : ICommandAsync<TutorialStage, bool>
{
    public async Task<bool> Execute(TutorialStage stage, CancellationToken token)
    {
        if (!view.SetupTutorialStage(stage))
            return false;
        await view.ShowTutorialStage(stage).Done(token);
        return true;
    }
}

public sealed class TutorialStageAftermathCommand(TutorialViewManager view) : IActionCommandAsync<TutorialStage>
{
    public Task Execute(TutorialStage stage, CancellationToken token) => view.AftermathStageSequence(stage).Done(token);
}
