using Protocol.Web;

namespace Components.AdsManagement;

public enum AdvertKind { Interstitial, Rewarded }

/// <summary>What becomes of an advert that is asked for.</summary>
public enum AdvertOutcome
{
    Shown,

    /// <summary>There is none to show.</summary>
    None,

    /// <summary>It is there, but can't be shown.</summary>
    Failure,

    /// <summary>Nothing is heard of it any more.</summary>
    Silence,
}

/// <summary>What an advert service tells, each of one kind of advert.</summary>
public enum AdvertNews { Loaded, LoadFailed, Displayed, DisplayFailed, RewardEarned, Hidden }

/// <summary>
/// No real advert service can be reached from here. In its place a small sheet says so, and counts down to the moment
/// at which it can be closed. It never answers inside a call.
/// </summary>
public sealed class TestAdvertService(ClientOptions options, AdvertSheet sheet, WebBackEnd web, IPlayerGlobalData player, Prefs prefs, Clock clock) : IInitialize, IDisposable
{
    private const double LoadingTime = 0.5;
    private const double Patience = 15;
    private const double TicketPatience = 5;
    private const double BetweenAttempts = 5;

    /// <summary>Adverts that were watched for a reward, and the server doesn't know it yet. They survive whatever ends the game.</summary>
    private readonly StoredList<WatchedAdvert> _watched = new(prefs, PersistentStorageKeys.RewardedAdsReceiptCollection);

    private readonly CancellationTokenSource _life = new();
    private readonly HashSet<AdvertKind> _ready = [];
    private readonly HashSet<AdvertKind> _loading = [];
    private IDisposable? _next;

    public event Action<AdvertKind, AdvertNews>? Told;

    public AdvertOutcome Outcome { get; set; } = options.Adverts;

    /// <summary>The player, and behind his id what he watches the advert for. The server hears it when he has.</summary>
    public string UserId { get; set; } = "";

    public void Initialize() => TellWatched().Detach();

    public void Dispose()
    {
        _life.Cancel();
        _next?.Dispose();
    }

    public bool IsReady(AdvertKind kind) => _ready.Contains(kind);

    public void Load(AdvertKind kind)
    {
        if (!_ready.Contains(kind) && _loading.Add(kind))
            clock.After(LoadingTime, () => Finish(kind));
    }

    public void Show(AdvertKind kind)
    {
        if (!_ready.Remove(kind) || Outcome == AdvertOutcome.Silence)
            return;
        if (Outcome == AdvertOutcome.Failure)
            clock.After(0, () => Told?.Invoke(kind, AdvertNews.DisplayFailed));
        else
            Run(kind).Detach();
    }

    private void Finish(AdvertKind kind)
    {
        _loading.Remove(kind);
        if (Outcome == AdvertOutcome.None)
        {
            Told?.Invoke(kind, AdvertNews.LoadFailed);
            return;
        }
        _ready.Add(kind);
        Told?.Invoke(kind, AdvertNews.Loaded);
    }

    private async Task Run(AdvertKind kind)
    {
        var (viewer, playerId) = (UserId, player.PlayerId);
        var ticket = kind == AdvertKind.Rewarded ? await Begin(viewer) : "";
        // Another one may have come meanwhile, and is watched to its end.
        if (ticket == null || sheet.IsShown)
        {
            await clock.NextFrame(CancellationToken.None);
            Told?.Invoke(kind, AdvertNews.DisplayFailed);
            return;
        }
        var closed = sheet.Show(kind);
        await clock.NextFrame(CancellationToken.None);
        Told?.Invoke(kind, AdvertNews.Displayed);
        if (!await closed)
        {
            Told?.Invoke(kind, AdvertNews.DisplayFailed);
            return;
        }
        if (kind == AdvertKind.Rewarded)
        {
            _watched.Add(new WatchedAdvert(viewer, ticket, playerId));
            TellWatched().Detach();
            Told?.Invoke(kind, AdvertNews.RewardEarned);
        }
        Told?.Invoke(kind, AdvertNews.Hidden);
    }

    /// <summary>The reward's ticket; null when the server has none, or can't be reached.</summary>
    private async Task<string?> Begin(string viewer)
    {
        // A new ticket takes the place of the last one, so what that was for has to count first.
        if (_watched.Items.Count > 0)
            await TellWatched(TicketPatience);
        if (_watched.Items.Count > 0)
            return null;
        return (await web.Post(WebPaths.BegunAdvert, new BegunAdvert(viewer), TicketPatience, CancellationToken.None))?.Read<AdvertTicket>()?.Ticket;
    }

    /// <summary>Each counts once, however often it is told.</summary>
    private async Task TellWatched(double patience = Patience)
    {
        _next?.Dispose();
        foreach (var watched in _watched.Items.ToArray())
            if (await web.Ask(WebPaths.WatchedAdvert, watched, patience, _life.Token) is { } answer && (answer.IsGood || answer.IsRefusal))
                _watched.Remove(one => one == watched);
        _next?.Dispose();
        _next = _watched.Items.Count == 0 ? null : clock.After(BetweenAttempts, () => TellWatched().Detach());
    }
}
