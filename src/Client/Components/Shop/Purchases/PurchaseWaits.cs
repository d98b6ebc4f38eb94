namespace Components.Shop;

/// <summary>Tells a player who has paid and got nothing yet that his purchase is safe, once for each.</summary>
public sealed class PurchaseWaits(Signals signals, Clock clock)
{
    private const double Patience = 10;

    private readonly Dictionary<string, IDisposable> _waits = [];

    public void Begin(string transactionId)
    {
        if (!_waits.ContainsKey(transactionId))
            _waits[transactionId] = clock.After(Patience, () => signals.Fire(PurchaseMessages.Waiting));
    }

    public void End(string transactionId)
    {
        if (_waits.TryGetValue(transactionId, out var wait))
            wait.Dispose();
    }
}
