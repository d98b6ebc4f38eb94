using Components.Chest;

namespace Components.Tutorials;

/// <summary>At the first chest whose clock runs, the host tells what gold can do. Once on each device.</summary>
public sealed class ShowChestTutorialCommand(RunTutorialCommand runTutorial, LobbyChestsModel chests, ApplicationState applicationState, Prefs prefs) : IActionCommandAsync
{
    public async Task Execute(CancellationToken token)
    {
        if (chests.CurrentSlot?.State.Value != ChestSlotState.Waiting || applicationState.IsTutorialRunning || prefs.Int(PersistentStorageKeys.ChestTutorialSeen) == 1)
            return;
        prefs.Set(PersistentStorageKeys.ChestTutorialSeen, 1);
        await runTutorial.Execute((TutorialKeys.ChestOpen, true), token);
    }
}
