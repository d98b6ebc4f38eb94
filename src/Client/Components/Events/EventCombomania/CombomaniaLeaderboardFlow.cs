using Protocol.Lobby;

namespace Components.Events.Combomania;

/// <summary>
/// Fills the page of the leaderboard when the player opens it, once in a visit, and takes what his place has brought as soon
/// as that is final. It goes on beside whatever else he does.
/// </summary>
public sealed class CombomaniaLeaderboardFlow(ServerTalk server, LadderSystem ladder, ISoundPlayer sounds, Clock clock)
{
    private const double ClaimPatience = 5;

    /// <summary>So long he sees himself among the others before he hears of his place.</summary>
    private const double Look = 1.6;

    private Task _running = Task.CompletedTask;
    private bool _isLoaded;

    public bool IsPrizeTaken { get; private set; }

    public bool IsPrizeWaiting(CombomaniaState state) => state.IsPrizeWaiting && !IsPrizeTaken;

    /// <summary>The places have changed.</summary>
    public void Forget() => _isLoaded = false;

    /// <summary>Does nothing while it is still at it.</summary>
    public void Show(CombomaniaLoadedSceneView skin, CombomaniaState state, CancellationToken token)
    {
        if (!_running.IsCompleted)
            return;
        _running = Run(skin, state, token);
        _running.Detach();
    }

    private async Task Run(CombomaniaLoadedSceneView skin, CombomaniaState state, CancellationToken token)
    {
        if (state.IsLeaderboardOpen && !_isLoaded)
            await Load(skin, state, token);
        if (!IsPrizeWaiting(state))
            return;
        // Whoever leaves before he has heard of it finds it at his next visit.
        await clock.Seconds(Look, token);
        if (await server.Ask<ClaimCombomaniaPrize, CombomaniaPrizeClaimed>(new ClaimCombomaniaPrize(), token, ClaimPatience) is not { IsGranted: true })
            return;
        IsPrizeTaken = true;
        sounds.Play(Sounds.Win);
        skin.SetSecondStageStatus(state.SecondStage, collected: true);
    }

    private async Task Load(CombomaniaLoadedSceneView skin, CombomaniaState state, CancellationToken token)
    {
        skin.Leaderboard.SetLoading(true);
        var answer = await server.Ask<AskForCombomaniaLeaders, CombomaniaLeaders>(new AskForCombomaniaLeaders(), token);
        skin.Leaderboard.SetLoading(false);
        // It is asked for again when he opens the page again.
        if (answer == null)
            return;
        _isLoaded = true;
        IsPrizeTaken = answer.IsPrizeTaken;
        skin.Leaderboard.SetupLeaderboard(answer.Players, ladder);
        skin.SetSecondStageStatus(state.SecondStage, IsPrizeTaken);
    }
}
