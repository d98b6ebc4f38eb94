using Components.Analytics;
using Components.InviteFriends;
using Components.Tutorials;

namespace Components.Lobby;

/// <summary>What happens each time the player comes home, once he is connected and sees the lobby.</summary>
public sealed class LobbyMainSequenceChain(
    INetworkStateAdapter networkState,
    IContextManager contexts,
    IAnalyticEvents analytics,
    UnlockLobbyElementsCommandAsync unlockElements,
    ProcessLobbyTutorialsCommand processTutorials,
    HandleQueuedEventsCommand handleQueuedEvents,
    DynamicLinkPoster invitation,
    Prefs prefs,
    Clock clock) : IActionCommandAsync
{
    private const double PatienceForConnection = 15;
    private const double PatienceForInvitation = 3;

    public async Task Execute(CancellationToken token)
    {
        if (!await clock.Comes(() => networkState.State == ConnectionInternalState.InLobby, PatienceForConnection, token))
            return;
        await clock.Until(() => contexts.IsActive(ExecutionContext.Lobby), token);
        if (prefs.Int(PersistentStorageKeys.LobbyVisited) == 0)
        {
            analytics.TutorialStageStarted(AnalyticsConsts.FirstTimeLobby);
            prefs.Set(PersistentStorageKeys.LobbyVisited, 1);
            prefs.Save();
        }
        await unlockElements.Execute(token);
        if (processTutorials.IsFirstDuelDue)
            await clock.Comes(() => !invitation.IsSending, PatienceForInvitation, token);
        // Whoever is led to the tables comes back only after a match: what waits for him here comes first, and the host after it.
        // What has become of a match doesn't wait for the host's chest either.
        if (!handleQueuedEvents.HasNewsOfMatch && !(processTutorials.IsFirstDuelDue && handleQueuedEvents.HasPopup))
            await processTutorials.Execute(token);
        await handleQueuedEvents.Execute(token);
    }
}
