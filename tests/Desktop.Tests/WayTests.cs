using System.Net;
using System.Net.Sockets;
using Core;
using Engine;

namespace Desktop.Tests;

public sealed class WayTests
{
    /// <summary>The game's own connection takes none, so it plays. Without pictures, and with invitations that never arrive, it would seem broken.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("--server dice.example.org")]
    public async Task Pictures_and_invitations_take_no_proxy(string words)
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var usual = HttpClient.DefaultProxy;
        // Nobody listens there.
        HttpClient.DefaultProxy = new WebProxy("http://127.0.0.1:9");
        try
        {
            var way = Way.To(Options.Parse(words.Split(' ', StringSplitOptions.RemoveEmptyEntries)), new OwnServer(new Log(), ""), new KnownServer(null!, null, _ => { }));
            using var web = new HttpClient(way.Web);
            var answer = web.GetStringAsync($"http://{server.LocalEndpoint}/");
            using var asked = await server.AcceptTcpClientAsync().WaitAsync(TimeSpan.FromSeconds(10));
            await asked.GetStream().WriteAsync("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok"u8.ToArray());
            Assert.Equal("ok", await answer);
        }
        finally
        {
            HttpClient.DefaultProxy = usual;
        }
    }
}
