using System.Net;
using Protocol.Web;

namespace Pictures;

/// <summary>Hands out the assets beside this program as the server does, and tickets for the test adverts.</summary>
internal sealed class AssetFolder : HttpMessageHandler
{
    public const string Address = "http://studio/assets";

    private static readonly string _folder = Path.Combine(AppContext.BaseDirectory, "assets");

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        if (request.Method == HttpMethod.Post)
            return Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent(WebMessage.Write(new AdvertTicket("studio"))) });
        var path = request.RequestUri!.AbsolutePath["/assets/".Length..];
        var file = new[] { Path.Combine(_folder, "remote", path), Path.Combine(_folder, path) }.FirstOrDefault(File.Exists);
        return Task.FromResult(file == null
            ? new HttpResponseMessage(HttpStatusCode.NotFound)
            : new HttpResponseMessage(HttpStatusCode.OK) { Content = new ByteArrayContent(File.ReadAllBytes(file)) });
    }
}
