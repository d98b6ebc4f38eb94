using System.Text.Json;

namespace Components.Shop;

/// <summary>Shows the server each receipt until it has answered for good: at the start, when one comes, and every few seconds.</summary>
public sealed class ReceiptsWatcher(ReceiptsData receipts, PurchaseWaits waits, WebBackEnd web, Signals signals, Clock clock) : IInitialize, IDisposable
{
    private const double Period = 5;
    private const double Limit = 3;

    private static readonly string[] _final = ["Not valid receipt", "Invalid signature"];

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
        var text = await web.Post("/store/receipt/dobrix/", new ShownReceipt(ClientInfo.GetUserId(), "dobrix", receipt.TransactionID, "gp", receipt.Payload), Limit, _life.Token);
        if (text == null || Read(text) is not { cmd: "receipt" } answer)
            return;
        var isPaid = answer.status == "OK";
        if (!isPaid && !(answer.status == "ERR" && _final.Contains(answer.msg)))
            return;
        receipts.Remove(answer.transactionId);
        waits.End(answer.transactionId);
        foreach (var product in answer.productIds ?? [])
            signals.Fire(new SetProductLoaderStateSignal { productId = product, isPurchasing = false });
    }

    private static Answer? Read(string text)
    {
        try
        {
            return JsonSerialization.FromJson<Answer>(text);
        }
        catch (JsonException error)
        {
            Debug.LogExceptionForReport(error);
            return null;
        }
    }

    internal sealed record ShownReceipt(string uid, string game, string transactionId, string store, string receipt);

    internal sealed record Answer(string cmd, string status, string transactionId, string? msg, string[]? productIds);
}
