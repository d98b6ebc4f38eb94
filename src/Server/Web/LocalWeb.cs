namespace Server.Web;

/// <summary>Leads the HTTP calls of a client in the same process to a server that a test steps, whatever their host.</summary>
public sealed class LocalWeb(GameServer server) : HttpMessageHandler
{
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var body = request.Content is null ? "" : await request.Content.ReadAsStringAsync(cancellationToken);
        var answer = await server.Web
            .Answer(new WebCall(request.Method.Method, Uri.UnescapeDataString(request.RequestUri!.AbsolutePath), body))
            .WaitAsync(cancellationToken);
        var content = new ReadOnlyMemoryContent(answer.Body);
        content.Headers.TryAddWithoutValidation("Content-Type", answer.ContentType);
        return new HttpResponseMessage((System.Net.HttpStatusCode)answer.Status) { Content = content, RequestMessage = request };
    }
}
