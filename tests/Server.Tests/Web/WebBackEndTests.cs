using System.Text;
using Protocol.Realtime;
using Server.Web;

namespace Server.Tests.Web;

public sealed class WebBackEndTests
{
    [Fact]
    public void A_deleted_account_is_gone_and_the_device_starts_anew()
    {
        using var server = new TestServer();
        var client = server.Player();
        var id = client.Id;

        Assert.Equal(404, new WebVisitor(server, 'b').DeletesAccount());
        Assert.Equal(404, new WebVisitor(server).DeletesAccount(type: 3));
        Assert.Equal(400, new WebVisitor(server).DeletesAccount(type: 4));
        Assert.Equal(400, new WebVisitor(server, "' OR 1=1").DeletesAccount());
        Assert.Equal(ClientState.JoinedLobby, client.Line.State);
        Assert.Equal(200, new WebVisitor(server).DeletesAccount());

        Assert.Equal(ClientState.Disconnected, client.Line.State);
        Assert.Null(server.Game.Accounts.Find(id));
        Assert.Equal(id + 1, server.Player().Id);
    }

    [Fact]
    public void Only_files_of_the_list_are_handed_out()
    {
        using var assets = new TemporaryFolder();
        Write("secret.png", "secret");
        Write("pictures/icons/gold.skp", "gold");
        Write("remote/catalogue.json", "{}");
        Write("remote/avatars/owl.png", "owl");
        using var server = new TestServer(options => options with { AssetsFolder = assets.Path });

        Assert.Equal("200 application/json {}", Get("/assets/catalogue.json"));
        Assert.Equal("200 image/png owl", Get("/assets/avatars/owl.png"));
        Assert.Equal("200 application/octet-stream gold", Get("/assets/pictures/icons/gold.skp"));
        foreach (var path in new[] { "/assets/secret.png", "/assets/remote/../secret.png", "/assets/pictures/../secret.png", "/assets/", "/", "/accounts/delete/dobrix/" })
            Assert.StartsWith("404", Get(path), StringComparison.Ordinal);
        Assert.StartsWith("200 text/html", Get("/dobrix/tos.html"), StringComparison.Ordinal);
        Assert.StartsWith("200 text/html", Get("/dobrix/policy.html"), StringComparison.Ordinal);

        void Write(string name, string content)
        {
            var file = new FileInfo(Path.Combine(assets.Path, name));
            file.Directory!.Create();
            File.WriteAllText(file.FullName, content);
        }

        string Get(string path)
        {
            var answer = server.Game.Web.Answer(new WebCall("GET", path)).Result;
            return $"{answer.Status} {answer.ContentType} {Encoding.UTF8.GetString(answer.Body.Span)}";
        }
    }
}
