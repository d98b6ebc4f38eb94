using System.Text;

namespace Server.Web;

public sealed record WebAnswer(int Status, string ContentType, ReadOnlyMemory<byte> Body)
{
    public static WebAnswer Text(int status, string text) => new(status, "text/plain; charset=utf-8", Encoding.UTF8.GetBytes(text));

    public static WebAnswer Json(string text) => new(200, "application/json", Encoding.UTF8.GetBytes(text));
}
