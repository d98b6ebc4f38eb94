using Protocol;
using Protocol.Web;
using Server.Accounts;
using Server.Rewards;

namespace Server.Shop;

/// <summary>Credits what players have paid for, once for each transaction, however often its receipt comes.</summary>
internal sealed class Purchases(AccountBook accounts, Treasury treasury, TestStore store, IReadOnlyList<IProductOwner> owners)
{
    private const int VipPointsForDollar = 10;

    public bool IsSold(string productId) => owners.Of(productId) is not null;

    /// <returns>The products that the receipt covers, or why it brings nothing.</returns>
    public (IReadOnlyList<string> Products, string Refusal) Credit(string transaction, string receipt)
    {
        if (store.Read(receipt) is not { } sale || sale.Transaction != transaction)
            return ([], ReceiptAnswer.WrongSignature);
        if (accounts.Find(sale.PlayerId) is not { } player)
            return ([], ReceiptAnswer.NotValid);
        if (player.Shopping.Transactions.Contains(transaction))
            return ([sale.ProductId], "");

        // A product that isn't known any more stays paid: it is asked for again until it is.
        if (owners.Of(sale.ProductId) is not { } owner)
            return ([], "Nobody delivers it now");

        accounts.Change(player.Id, now =>
        {
            var (changed, rewards) = owner.Deliver(now, sale.ProductId);
            var points = (int)Math.Round(owner.PriceOf(sale.ProductId)!.Value * VipPointsForDollar);
            changed = changed with { Shopping = changed.Shopping with { Transactions = [.. changed.Shopping.Transactions, transaction] } };
            return treasury.Give(changed, [.. rewards, new Reward(RewardType.VipPoints, "VipPoints", points)]);
        });
        return ([sale.ProductId], "");
    }
}
