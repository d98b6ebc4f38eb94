using Protocol.Web;

namespace Components.Shop;

/// <summary>Shows the server each receipt until it has answered for good: at the start, when one comes, and every few seconds.</summary>
public sealed class ReceiptsWatcher(ReceiptsData receipts, PurchaseWaits waits, WebBackEnd web, Signals signals, Clock clock) : IInitialize, IDisposable
{
    private const double Period = 5;
    private const double Limit = 3;

    private readonly CancellationTokenSource _life = new();
    private IDisposable? _next;

    public void Initialize()
    {
        receipts.Added += receipt =>
        {
            waits.Begin(receipt.TransactionID);
            Post(receipt).Detach();
            Plan();
        };
        PostAll();
    }

    public void Dispose()
    {
        _life.Cancel();
        _next?.Dispose();
    }

    private void PostAll()
    {
        foreach (var receipt in receipts.Receipts)
            Post(receipt).Detach();
        Plan();
    }

    private void Plan()
    {
        _next?.Dispose();
        _next = receipts.Receipts.Count == 0 ? null : clock.After(Period, PostAll);
    }

    private async Task Post(Receipt receipt)
    {
        var shown = new ShownReceipt(ClientInfo.GetUserId(), NetworkCodes.GameName, receipt.TransactionID, "gp", receipt.Payload);
        var reply = await web.Post(WebPaths.Receipts, shown, Limit, _life.Token);
        if (reply?.Read<ReceiptAnswer>() is not { Kind: ReceiptAnswer.Receipt, IsFinal: true } answer)
            return;
        receipts.Remove(answer.Transaction);
        waits.End(answer.Transaction);
        foreach (var product in answer.Products)
            signals.Fire(new SetProductLoaderStateSignal { productId = product, isPurchasing = false });
    }
}
