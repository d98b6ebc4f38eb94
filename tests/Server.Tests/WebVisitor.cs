using System.Text.Json;
using Server.Web;

namespace Server.Tests;

/// <summary>What a client does over the web: it buys in the test store, and watches adverts.</summary>
internal sealed class WebVisitor(TestServer server, char device = 'a')
{
    private readonly string _device = new(device, 32);

    /// <summary>Buys a product and has it credited.</summary>
    public string Buy(string product, string transaction) => Post(transaction, Receipt(product, transaction)!);

    public string? Receipt(string product, string transaction) =>
        Ask("/store/test/dobrix/", new { uid = _device, productId = product, transactionId = transaction }) is { Status: 200 } sold ? Json(sold, "receipt") : null;

    public string Post(string transaction, string receipt)
    {
        var answer = Ask("/store/receipt/dobrix/", new { uid = _device, game = "dobrix", transactionId = transaction, store = "gp", receipt });
        return $"{Json(answer, "status")} {Json(answer, "msg")}".Trim();
    }

    public string? Begin(string placement) => Ask("/ads/begun/", new { user = _device + placement }) is { Status: 200 } answer ? Json(answer, "ticket") : null;

    public int Watched(string placement, string ticket) => Ask("/ads/watched/", new { user = _device + placement, ticket }).Status;

    /// <summary>Watches a whole advert.</summary>
    public int Watch(string placement)
    {
        var ticket = Begin(placement)!;
        server.Pass(5);
        return Watched(placement, ticket);
    }

    /// <summary>Opens the game by a link.</summary>
    public int Follow(string link) => Ask("/billing/dobrix/", new { uid = _device, cmd = "process_dynamic_link", dynamic_link = link }).Status;

    private static string Json(WebAnswer answer, string name) => JsonDocument.Parse(answer.Body).RootElement.GetProperty(name).GetString()!;

    private WebAnswer Ask(string path, object body)
    {
        var answer = server.Game.Web.Answer(new WebCall("POST", path, JsonSerializer.Serialize(body)));
        server.Pass();
        return answer.Result;
    }
}
