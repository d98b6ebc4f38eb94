using System.Text;
using Protocol.Web;

namespace Server.Web;

public sealed record WebAnswer(int Status, string ContentType, ReadOnlyMemory<byte> Body)
{
    public static WebAnswer Text(int status, string text) => new(status, "text/plain; charset=utf-8", Encoding.UTF8.GetBytes(text));

    public static WebAnswer Json<T>(T message) => new(200, "application/json", Encoding.UTF8.GetBytes(WebMessage.Write(message)));
}
