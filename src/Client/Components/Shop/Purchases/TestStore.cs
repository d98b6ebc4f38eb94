using Protocol.Web;

namespace Components.Shop;

/// <summary>What becomes of a purchase.</summary>
public enum PurchaseOutcome
{
    /// <summary>The player is asked.</summary>
    Asked,
    Cancelled,
    Failure,

    /// <summary>The store can't be reached.</summary>
    Unavailable,

    /// <summary>Nothing is heard of it any more.</summary>
    Silence,
}

/// <summary>
/// No real store can be reached from here. In its place a small sheet says so and asks, and the game's own server writes
/// the receipt. A purchase is noted before the server is asked for it, so that no lost answer can lose it.
/// </summary>
public sealed class TestStore(ClientOptions options, PurchaseSheet sheet, PurchaseWaits waits, WebBackEnd web, IPlayerGlobalData player, Prefs prefs, Clock clock) : IPlatformStore, IDisposable
{
    private const double Limit = 3;
    private const double Period = 5;

    private readonly StoredList<Paid> _paid = new(prefs, PersistentStorageKeys.TestStore_Paid);
    private readonly CancellationTokenSource _life = new();
    private IStoreListener? _listener;
    private IDisposable? _next;
    private bool _isAsking;

    public PurchaseOutcome Outcome { get; set; } = options.Purchases;

    public void Initialize(IStoreListener listener)
    {
        _listener = listener;
        clock.After(0, () =>
        {
            if (Outcome != PurchaseOutcome.Unavailable)
                listener.OnInitialized();
            Deliver().Detach();
        });
    }

    public void InitiatePurchase(StoreItem item) => Sell(item).Detach();

    public void Dispose()
    {
        _life.Cancel();
        _next?.Dispose();
    }

    private async Task Sell(StoreItem item)
    {
        await clock.NextFrame(_life.Token);
        PurchaseFailureReason? refusal = Outcome switch
        {
            PurchaseOutcome.Cancelled => PurchaseFailureReason.UserCancelled,
            PurchaseOutcome.Failure => PurchaseFailureReason.PaymentDeclined,
            PurchaseOutcome.Unavailable => PurchaseFailureReason.PurchasingUnavailable,
            PurchaseOutcome.Asked when _isAsking => PurchaseFailureReason.ExistingPurchasePending,
            _ => null,
        };
        if (Outcome == PurchaseOutcome.Silence)
            return;
        if (refusal == null)
        {
            _isAsking = true;
            var isPaid = await sheet.Ask(item);
            _isAsking = false;
            refusal = isPaid ? null : PurchaseFailureReason.UserCancelled;
        }
        if (refusal is { } reason)
        {
            _listener!.OnPurchaseFailed(item, reason);
            return;
        }
        var paid = new Paid(item, Guid.NewGuid().ToString("N"), player.PlayerId);
        waits.Begin(paid.Transaction);
        _paid.Add(paid);
        await Deliver();
    }

    /// <summary>Hands over everything that was paid, and tries again soon when the server has no time for it.</summary>
    private async Task Deliver()
    {
        _next?.Dispose();
        foreach (var paid in _paid.Items.ToArray())
        {
            var answer = await web.Ask(WebPaths.TestStore, new TestOrder(ClientInfo.GetUserId(), paid.Item.Id, paid.Transaction, paid.Buyer), Limit, _life.Token);
            if (answer is null or { IsRefusal: false, IsGood: false } || !_paid.Items.Contains(paid))
                continue;
            if (answer.IsRefusal)
            {
                // Nobody has paid for it then.
                _paid.Remove(one => one == paid);
                waits.End(paid.Transaction);
                _listener!.OnPurchaseFailed(paid.Item, PurchaseFailureReason.ProductUnavailable);
            }
            else if (answer.Read<TestReceipt>() is { } sold && _listener!.ProcessPurchase(paid.Item, new Receipt("test", sold.Receipt, paid.Transaction)))
            {
                _paid.Remove(one => one == paid);
            }
        }
        _next?.Dispose();
        _next = _paid.Items.Count == 0 ? null : clock.After(Period, () => Deliver().Detach());
    }

    /// <param name="Buyer">0 in a note of an earlier version.</param>
    internal sealed record Paid(StoreItem Item, string Transaction, int Buyer = 0);
}
