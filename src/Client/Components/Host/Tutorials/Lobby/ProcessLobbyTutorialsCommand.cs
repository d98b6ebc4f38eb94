using Components.Chest;
using Components.Lobby;
using Components.Profile;

namespace Components.Tutorials;

/// <summary>Each time it runs, the host shows what comes next in the lobby, if anything: the first duel, or the first chest.</summary>
public sealed class ProcessLobbyTutorialsCommand(
    RunTutorialCommand runTutorial,
    SharedTutorialModel shared,
    IResourceProvider<ITutorialDisableSceneCommand> closeOverlay,
    IPlayerGlobalData player,
    IPlayerStatisticsData statistics,
    LobbyChestsModel chests,
    SceneTransitionController scenes,
    IContextManager contexts,
    ApplicationState applicationState,
    IResponseCache responses,
    Prefs prefs,
    Signals signalBus,
    Clock clock) : IActionCommandAsync
{
    /// <summary>The gift for the lesson comes first; so long it may take.</summary>
    private const double PatienceForGift = 5;

    /// <summary>The lobby is in sight by then, and so are popups that come at once.</summary>
    private const double Calm = 0.4;

    /// <summary>A first chest is open by then.</summary>
    private const int PatienceForChest = 10;

    private const double PatienceForOpening = 3;
    private const double SettingsTime = 0.5;

    /// <summary>The host will point at "Play".</summary>
    public bool IsFirstDuelDue => player.Level == 1 && statistics.CountDuels() is null or <= 0;

    /// <summary>The lesson has ended just now, and what it brings isn't here yet.</summary>
    private bool IsGiftDue => prefs.Int(PersistentStorageKeys.SendTutorialCompletion) == 1
        || responses.GetEventResponse(ResponseKey.ForOpCustom(NetworkCodes.Master.TutorialCompletion)) != null
        && responses.GetEventResponse(MessageKey.Of<Protocol.Lobby.ShopRewards>()) == null;

    private ChestSlotModel FirstChest => chests.ChestSlots[0];

    public async Task Execute(CancellationToken token)
    {
        await clock.Until(() => !applicationState.IsTutorialRunning, token);
        if (IsFirstDuelDue)
        {
            await clock.Comes(() => !IsGiftDue, PatienceForGift, token);
            await clock.Seconds(Calm, token);
            await Run(TutorialKeys.PlayGame, disableAfter: true, token);
            return;
        }
        if (FirstChest.State.Value != ChestSlotState.Empty && statistics.CountDuels() is null or <= 1 && !shared.WasLeft(TutorialKeys.ChestLobbyOpen))
        {
            await clock.Seconds(Calm, token);
            await ShowChest(token);
        }
    }

    private async Task ShowChest(CancellationToken token)
    {
        try
        {
            // On a slow line the chest comes a moment after the tap, and what else waits for the player comes after it.
            if ((FirstChest.State.Value == ChestSlotState.ReadyToOpen || await Unlock(token)) && await Run(TutorialKeys.ChestLobbyOpenFinal, disableAfter: true, token))
                await clock.Comes(() => scenes.IsInSight(SceneNames.ChestOpening), PatienceForOpening, token);
        }
        finally
        {
            // Whatever came between the two, nothing of them stays.
            if (shared.TutorialSceneActive)
                await closeOverlay.Get().Execute(CancellationToken.None);
        }
    }

    /// <returns>Whether the chest can be opened now.</returns>
    private async Task<bool> Unlock(CancellationToken token)
    {
        // A clock that runs needs no tap, and one that runs for long isn't waited for.
        if (FirstChest.State.Value == ChestSlotState.TapToUnlock
                ? !await Run(TutorialKeys.ChestLobbyOpen, disableAfter: false, token)
                : FirstChest.TimeToUnlock > PatienceForChest)
            return false;
        applicationState.LobbyInputBlocked = true;
        try
        {
            return await clock.Comes(() => FirstChest.State.Value == ChestSlotState.ReadyToOpen, PatienceForChest, token);
        }
        finally
        {
            applicationState.LobbyInputBlocked = false;
        }
    }

    private async Task<bool> Run(string name, bool disableAfter, CancellationToken token)
    {
        if (shared.WasLeft(name))
            return false;
        // Nothing is pointed at while something else is open.
        await clock.Until(() => contexts.IsActive(ExecutionContext.Lobby) || contexts.IsActive(ExecutionContext.Settings), token);
        if (contexts.IsActive(ExecutionContext.Settings))
        {
            signalBus.Fire<ExitSettingsSignal>();
            await clock.Seconds(SettingsTime, token);
        }
        return await runTutorial.Execute((name, disableAfter), token);
    }
}
