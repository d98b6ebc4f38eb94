namespace Components.CreateGame;

/// <summary>Tells the player what is new at the tables, once on each device.</summary>
public sealed class TryShowRedesignInfoCommand(Prefs prefs, SceneTransitionController scenes) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.DuelCreation;

    public override ExecutionResult Execute()
    {
        if (prefs.Int(PersistentStorageKeys.Redesign_Info_Shown) == 1)
            return ExecutionResult.Success;
        prefs.Set(PersistentStorageKeys.Redesign_Info_Shown, 1);
        prefs.Save();
        scenes.LoadAndActivate(SceneNames.RedesignPopup);
        return ExecutionResult.Success;
    }
}
