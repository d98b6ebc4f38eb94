using Client.Tests.Components.Common;
using Protocol.Web;

namespace Client.Tests.Core.Network;

public sealed class WebBackEndTests
{
    [Theory]
    [InlineData(100_000, true)]
    [InlineData(2_000_000, false)]
    public async Task An_answer_that_would_fill_the_memory_is_none(int bytes, bool isHeard)
    {
        var web = new TestWeb();
        var options = new ClientOptions { Web = web };
        web.Files[options.PostAddress(WebPaths.FollowedLink)] = new byte[bytes];
        using var client = new TestClient(options);
        using var backEnd = new WebBackEnd(options, client.Game.Clock);

        var answer = await client.Run(() => backEnd.Post(WebPaths.FollowedLink, new FollowedLink("", "", ""), 3, default));

        Assert.Equal(isHeard, answer != null);
    }
}
