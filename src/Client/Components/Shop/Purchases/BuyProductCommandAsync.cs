namespace Components.Shop;

/// <summary>Sells something of the store and tells whether it was paid. This is all that a feature needs to sell something.</summary>
public interface IBuyProductCommand : ICommandAsync<string, bool>;

public sealed class BuyProductCommandAsync(Signals signals) : IBuyProductCommand
{
    public async Task<bool> Execute(string productId, CancellationToken token)
    {
        var outcome = new TaskCompletionSource<bool>();
        using var completed = signals.On<PurchaseCompletedSignal>(signal => End(signal.ProductId, true));
        using var failed = signals.On<PurchaseFailedSignal>(signal => End(signal.ProductId, false));
        signals.Fire(new PressBuySignal(productId));
        return await outcome.Task.WaitAsync(token);

        void End(string product, bool isPaid)
        {
            if (product == productId)
                outcome.TrySetResult(isPaid);
        }
    }
}
