using System.Text;
using Protocol;
using Protocol.Web;
using Server.Web;

namespace Server.Tests;

/// <summary>What a client does over the web: it buys in the test store, and watches adverts.</summary>
internal sealed class WebVisitor(TestServer server, string device)
{
    public WebVisitor(TestServer server, char device = 'a') : this(server, new string(device, 32))
    {
    }

    /// <summary>Buys a product and has it credited.</summary>
    public string Buy(string product, string transaction) => Post(transaction, Receipt(product, transaction)!);

    public string? Receipt(string product, string transaction) => Ask<TestOrder, TestReceipt>(WebPaths.TestStore, new TestOrder(device, product, transaction))?.Receipt;

    public string Post(string transaction, string receipt)
    {
        var answer = Ask<ShownReceipt, ReceiptAnswer>(WebPaths.Receipts, new ShownReceipt(device, NetworkCodes.GameName, transaction, "gp", receipt))!;
        return $"{answer.Status} {answer.Reason}".Trim();
    }

    public string? Begin(string placement) => Ask<BegunAdvert, AdvertTicket>(WebPaths.BegunAdvert, new BegunAdvert(device + placement))?.Ticket;

    public int Watched(string placement, string ticket) => Ask(WebPaths.WatchedAdvert, new WatchedAdvert(device + placement, ticket)).Status;

    /// <summary>Watches a whole advert.</summary>
    public int Watch(string placement)
    {
        var ticket = Begin(placement)!;
        server.Pass(5);
        return Watched(placement, ticket);
    }

    /// <summary>Opens the game by a link.</summary>
    public LinkAnswer? Follow(string link) => Ask<FollowedLink, LinkAnswer>(WebPaths.FollowedLink, new FollowedLink(device, FollowedLink.Invitation, link));

    public int DeletesAccount(int type = 0) => Ask(WebPaths.AccountDeletion, new AccountDeletion(device, NetworkCodes.GameName, type)).Status;

    /// <summary>Null when the server refuses.</summary>
    private TAnswer? Ask<T, TAnswer>(string path, T message) where TAnswer : class =>
        Ask(path, message) is { Status: 200 } answer ? WebMessage.Read<TAnswer>(Encoding.UTF8.GetString(answer.Body.Span)) : null;

    private WebAnswer Ask<T>(string path, T message)
    {
        var answer = server.Game.Web.Answer(new WebCall("POST", path, WebMessage.Write(message)));
        server.Pass();
        return answer.Result;
    }
}
