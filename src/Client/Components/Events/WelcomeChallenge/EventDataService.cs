using System.Security.Cryptography;
using System.Text;
using Components.Lobby;
using Protocol.Lobby;

namespace Components.Events.WelcomeChallenge;

/// <summary>Keeps the challenge as the server tells it, and knows when its popup may show itself.</summary>
public sealed class EventDataService(
    WelcomeChallengeModel model, ServerTalk server, IResponseCache responses, IPlayerGlobalData player, IRepository repository, Prefs prefs, IContextManager contexts, Clock clock)
    : IHearsPlayerInfo, IDisposable
{
    private const double Patience = 5;
    private const string AutoShowKey = "{0}_WH_AutoShowData";
    private const string CachedMatchesKey = "{0}_WH_CachedMatches";

    private static readonly TimeSpan _cooldown = TimeSpan.FromHours(8);

    private readonly CancellationTokenSource _life = new();

    /// <summary>The last state read from the server, shown or not.</summary>
    private readonly WelcomeChallengeModel _requestedState = new();
    private AutoShowData _autoShowData = new(0, false, 0);

    /// <summary>It knows when the popup has shown itself last.</summary>
    public bool Initialized { get; private set; }

    /// <summary>It hasn't been seen for hours.</summary>
    public bool AutoShowCooldownReady => IsHidden && Now > _autoShowData.Timeout;

    /// <summary>There is a prize to collect, and the player hasn't been told since the server did.</summary>
    public bool AutoShowCustomTrigger => IsHidden && model.IsRewardAvailable && responses.GetEventResponse(InfoEvent) is { IsSuccessful: true };

    internal static ResponseKey InfoEvent { get; } = ResponseKey.ForEvent(NetworkCodes.Master.EventWelcomeChallenge);

    private bool IsHidden => model.Active && !contexts.IsActive(ExecutionContext.Event_Popup_Welcome_Challenge);
    private long Now => clock.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>The server tells of the challenge when it has time. A new player is at the tables by then, and his first duel counts.</summary>
    public void Hear(PlayerInfo info, bool isAnotherPlayer)
    {
        if (!isAnotherPlayer)
            return;
        model.Active = false;
        LoadAutoShowData();
        Request(applyOnSuccess: true, _life.Token).Detach();
    }

    public void Dispose()
    {
        _life.Cancel();
        _life.Dispose();
    }

    /// <summary>Asks for the present stage.</summary>
    /// <param name="applyOnSuccess">Shows it at once.</param>
    /// <returns>Null when the server doesn't tell.</returns>
    public async Task<WelcomeChallengeModel?> Request(bool applyOnSuccess, CancellationToken token)
    {
        if (await server.Ask<AskForChallenge, ChallengeStage>(new AskForChallenge(), token, Patience) is not { } stage)
            return null;
        FillState(stage, applyOnSuccess);
        return _requestedState;
    }

    /// <returns>Whether the prize is the player's.</returns>
    public async Task<bool> Claim(CancellationToken token) =>
        await server.Ask<ClaimChallengeReward, ChallengeRewardClaimed>(new ClaimChallengeReward(), token, Patience) is { IsGranted: true };

    public void FillState(ChallengeStage stage, bool apply)
    {
        var state = _requestedState;
        (state.Active, state.HasNextStage, state.RewardId) = (stage.IsRunning, stage.IsRunning, stage.ItemId);
        (state.CurrentMatches, state.RequiredMatches) = (stage.Played, stage.Required);
        // A new stage begins below what was counted for the last one.
        var cached = prefs.Int(KeyOf(CachedMatchesKey));
        state.CachedMatches = cached > state.CurrentMatches ? 0 : cached;
        if (stage.Rewards is [var reward, ..])
            (state.Reward, state.Id) = (Reward.Of(reward), GetId(stage.Required, reward.Name));
        if (apply)
            ApplyRequestedState();
    }

    public void ApplyRequestedState()
    {
        model.ApplyState(_requestedState);
        model.OnUpdated();
        // A new stage waits for its time like the first.
        if (model.Active && _autoShowData.EventId != model.Id)
            _autoShowData = new AutoShowData(model.Id, false, Now + (long)_cooldown.TotalSeconds);
    }

    /// <summary>The player has seen how far he is.</summary>
    public void CacheMatches()
    {
        model.CachedMatches = model.CurrentMatches;
        prefs.Set(KeyOf(CachedMatchesKey), model.CachedMatches);
        prefs.Save();
    }

    /// <summary>The popup was seen: it doesn't show itself again for hours.</summary>
    public void UpdateAutoShowConditions() => Keep(_autoShowData with { FirstTimeShown = true, Timeout = Now + (long)_cooldown.TotalSeconds });

    /// <summary>The popup may show itself at once.</summary>
    public void ResetTimer() => Keep(_autoShowData with { Timeout = Now - (long)TimeSpan.FromDays(1).TotalSeconds });

    /// <summary>Address of the prize's body.</summary>
    public string Get3DAsset() => model.Reward switch
    {
        { RewardType: RewardType.Cup, Name: var name } => $"CupModel/{name}",
        { RewardType: RewardType.Dice, Name: var name } => $"DiceModel/cube_{name}",
        var other => throw new NotSupportedException($"Reward type ({other?.RewardType}) not supported"),
    };

    /// <summary>Address of its picture.</summary>
    public string Get2DAsset() => model.Reward switch
    {
        { RewardType: RewardType.Cup, Name: var name } => $"CupPreview/{name}",
        { RewardType: RewardType.Dice, Name: var name } => $"DicePreview/{name}",
        var other => throw new NotSupportedException($"Reward type ({other?.RewardType}) not supported"),
    };

    /// <summary>The same number wherever a stage asks and gives the same.</summary>
    public static int GetId(int matches, string rewardName)
    {
#pragma warning disable CA5351 // It tells stages apart; it guards nothing.
        var digest = MD5.HashData(Encoding.UTF8.GetBytes($"{matches}:{rewardName}"));
#pragma warning restore CA5351
        return Enumerable.Range(0, 4).Aggregate(0, (id, part) => id ^ BitConverter.ToInt32(digest, 4 * part));
    }

    private string KeyOf(string format) => string.Format(format, player.PlayerId);

    private void LoadAutoShowData()
    {
        if (repository.TryGet<AutoShowData>(KeyOf(AutoShowKey), out var known) && known != null)
            _autoShowData = known;
        else
            UpdateAutoShowConditions();
        Initialized = true;
    }

    private void Keep(AutoShowData data)
    {
        _autoShowData = data;
        repository.Set(KeyOf(AutoShowKey), data);
    }

    /// <param name="EventId">The stage of which this is noted.</param>
    /// <param name="Timeout">In Unix seconds; before then the popup doesn't show itself.</param>
    public sealed record AutoShowData(int EventId, bool FirstTimeShown, long Timeout);
}
