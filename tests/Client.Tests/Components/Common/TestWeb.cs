using System.Net;
using System.Text;

namespace Client.Tests.Components.Common;

/// <summary>A web of a few files. What is asked for is answered at once, or when the test says so.</summary>
internal sealed class TestWeb : HttpMessageHandler
{
    private readonly List<(string Path, TaskCompletionSource<HttpResponseMessage> Answer)> _waiting = [];

    public const string Address = "http://somewhere/assets";

    /// <summary>By path below the address; what isn't here is refused.</summary>
    public Dictionary<string, byte[]> Files { get; } = [];

    /// <summary>Everything that was asked for, in order.</summary>
    public List<string> Asked { get; } = [];

    public bool IsSlow { get; set; }

    /// <summary>A catalogue of pictures, each with the file of its name.</summary>
    public TestWeb With(string version, params string[] pictures)
    {
        var assets = pictures.Select(name => $$"""{"key": "{{name}}", "kind": "picture", "files": ["{{name}}"]}""");
        Write("catalogue.json", $$"""{"version": "{{version}}", "assets": [{{string.Join(",", assets)}}]}""");
        foreach (var name in pictures)
            Files[$"pictures/{name}.skp"] = Picture();
        return this;
    }

    public void Write(string path, string text) => Files[path] = Encoding.UTF8.GetBytes(text);

    public static byte[] Picture() => File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "assets", "pictures", "icons", "gold.skp"));

    /// <summary>Answers what has waited.</summary>
    public void Answers(string? path = null) => OutsideTheGame(() =>
    {
        foreach (var call in _waiting.Where(call => path == null || call.Path == path).ToArray())
        {
            _waiting.Remove(call);
            call.Answer.TrySetResult(Find(call.Path));
        }
    });

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var path = request.RequestUri!.AbsoluteUri.Replace(Address + "/", "");
        Asked.Add(path);
        if (!IsSlow)
            return Task.FromResult(Find(path));
        var answer = new TaskCompletionSource<HttpResponseMessage>();
        _waiting.Add((path, answer));
        cancellationToken.Register(() => OutsideTheGame(() => answer.TrySetCanceled(cancellationToken)));
        return answer.Task;
    }

    /// <summary>Else what follows an answer would go to another thread, and come at any time.</summary>
    private static void OutsideTheGame(Action action)
    {
        var context = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null);
        action();
        SynchronizationContext.SetSynchronizationContext(context);
    }

    private HttpResponseMessage Find(string path) => Files.TryGetValue(path, out var file)
        ? new HttpResponseMessage(HttpStatusCode.OK) { Content = new ByteArrayContent(file) }
        : new HttpResponseMessage(HttpStatusCode.NotFound);
}
