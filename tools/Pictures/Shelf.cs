using System.Net;

namespace Pictures;

/// <summary>The server's assets, straight from the disk.</summary>
internal sealed class Shelf : HttpMessageHandler
{
    public const string Address = "http://shelf";

    private static readonly string _folder = Path.Combine(AppContext.BaseDirectory, "assets");

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var name = request.RequestUri!.AbsolutePath.TrimStart('/');
        var file = new[] { Path.Combine(_folder, "remote", name), Path.Combine(_folder, name) }.FirstOrDefault(File.Exists);
        return Task.FromResult(file == null
            ? new HttpResponseMessage(HttpStatusCode.NotFound)
            : new HttpResponseMessage(HttpStatusCode.OK) { Content = new ByteArrayContent(File.ReadAllBytes(file)) });
    }
}
