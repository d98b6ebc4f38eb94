namespace Components.Shop;

/// <summary>Receipts of paid purchases that the server hasn't confirmed yet, the oldest first. They survive whatever ends the game.</summary>
public sealed class ReceiptsData
{
    private readonly StoredList<Receipt> _receipts;

    public ReceiptsData(Prefs prefs) => _receipts = new StoredList<Receipt>(prefs, PersistentStorageKeys.ReceiptCollection);

    public IReadOnlyList<Receipt> Receipts => _receipts.Items;

    public event Action<Receipt>? Added;

    public void Add(Receipt receipt)
    {
        if (_receipts.Items.Any(known => known.TransactionID == receipt.TransactionID))
            return;
        _receipts.Add(receipt);
        Added?.Invoke(receipt);
    }

    public void Remove(string transactionId) => _receipts.Remove(receipt => receipt.TransactionID == transactionId);
}
