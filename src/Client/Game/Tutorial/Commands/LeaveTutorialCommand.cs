using Components.Analytics;
using GameLogic;
using GameLogic.Commands;

namespace Game.Tutorial;

/// <summary>Leads from the lesson into the lobby, and back to the server.</summary>
public class LeaveTutorialCommand(
    ApplicationState applicationState, IContextManager contexts, SceneTransitionController scenes, IConnectionTasks connection) : GameCommand
{
    public override ExecutionResult Execute()
    {
        gameModel.State = GameModelState.EndGame;
        applicationState.IsGameRunning = applicationState.IsTutorialGame = false;
        contexts.DeactivateContext(ExecutionContext.Game);
        scenes.LoadAndActivate(SceneNames.Lobby_Main);
        scenes.DeactivateAndUnload(SceneNames.Game_Tutorial, immediately: false);
        connection.JoinLobby();
        return ExecutionResult.Success;
    }
}

/// <summary>The player has seen it all: the server is told as soon as he is back there.</summary>
public sealed class CompleteTutorialCommand(
    Prefs prefs, IAnalyticEvents analytics,
    ApplicationState applicationState, IContextManager contexts, SceneTransitionController scenes, IConnectionTasks connection)
    : LeaveTutorialCommand(applicationState, contexts, scenes, connection)
{
    public override ExecutionResult Execute()
    {
        prefs.Set(PersistentStorageKeys.SendTutorialCompletion, 1);
        // The server's answer may come before it describes the player anew: he isn't greeted a second time meanwhile.
        prefs.Set(PersistentStorageKeys.SkipTutorialSuggestion, 1);
        prefs.Save();
        analytics.TutorialStageStarted(AnalyticsConsts.TutorialEntryEnd);
        return base.Execute();
    }
}
