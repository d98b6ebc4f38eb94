using Protocol;

namespace Client.Tests.Core.Network;

/// <summary>A cache that knows one message, which answers every question. Nobody else hears of it.</summary>
internal sealed class Told : IResponseCache
{
    private ResponseWrapper? _message;

    public Table Content
    {
        set => _message = new ResponseWrapper(value, isSuccessful: true);
    }

    public ResponseWrapper? GetEventResponse(ResponseKey key) => _message;
}
