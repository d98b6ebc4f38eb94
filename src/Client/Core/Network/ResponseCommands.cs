namespace Core;

/// <summary>Tells everybody that the last message of this kind was acted on.</summary>
public sealed class MarkResponseAsProcessedCommand(IResponseCache responses) : IActionCommand<ResponseKey>
{
    public void Execute(ResponseKey key)
    {
        if (responses.GetEventResponse(key) is { } response)
            response.DidProcess = true;
    }
}

/// <summary>Forgets the last message of this kind, so that whoever asks for a new one can't find the old.</summary>
public sealed class ClearResponseCommand(IClearResponseAction cache) : IActionCommand<ResponseKey>
{
    public void Execute(ResponseKey key) => cache.ClearResponse(key);
}
