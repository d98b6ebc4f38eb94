using System.Net.Http.Headers;
using System.Text;
using Protocol.Web;

namespace Core;

/// <summary>The server's answers beside the game: it takes JSON and answers with JSON or a plain text.</summary>
public sealed class WebBackEnd(ClientOptions options, Clock clock) : IDisposable
{
    /// <summary>In bytes. Any server may be a stranger's, and answer without end.</summary>
    private const int LongestAnswer = 1 << 20;

    private readonly HttpClient _http = new(options.Web, disposeHandler: false) { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = LongestAnswer };

    /// <summary>What keeps the answer from coming is logged; what was sent never is.</summary>
    /// <param name="path">One of <see cref="WebPaths"/>.</param>
    /// <param name="limit">Seconds.</param>
    /// <returns>Null when the server refused, can't be reached or took too long.</returns>
    public async Task<WebReply?> Post<T>(string path, T content, double limit, CancellationToken token) =>
        await Ask(path, content, limit, token) is { IsGood: true } answer ? answer : null;

    /// <summary>The same for whoever must know whether the server has refused.</summary>
    /// <returns>Null when it can't be reached or took too long.</returns>
    public async Task<WebReply?> Ask<T>(string path, T content, double limit, CancellationToken token)
    {
        using var time = clock.Limit(limit, token);
        try
        {
            using var body = new ByteArrayContent(Encoding.UTF8.GetBytes(WebMessage.Write(content)));
            body.Headers.ContentType = new MediaTypeHeaderValue("application/json");
            using var answer = await _http.PostAsync(options.PostAddress(path), body, time.Token);
            var text = await answer.Content.ReadAsStringAsync(time.Token);
            if (!answer.IsSuccessStatusCode)
                Debug.LogWarning($"The server refused {path}: {(int)answer.StatusCode}");
            return new WebReply((int)answer.StatusCode, text);
        }
        catch (Exception error) when (error is HttpRequestException || error is OperationCanceledException && !token.IsCancellationRequested)
        {
            Debug.LogWarning($"The server did not answer {path}: {error.Message}");
        }
        return null;
    }

    public void Dispose() => _http.Dispose();
}

public sealed record WebReply(int Status, string Text)
{
    public bool IsGood => Status is >= 200 and < 300;

    /// <summary>Asking again wouldn't help.</summary>
    public bool IsRefusal => Status is >= 400 and < 500;

    /// <returns>Null for something else: some networks put a page of their own in place of every answer.</returns>
    public T? Read<T>() where T : class
    {
        var answer = WebMessage.Read<T>(Text);
        if (answer == null)
            Debug.LogWarning($"The server's answer is no {typeof(T).Name}");
        return answer;
    }
}
