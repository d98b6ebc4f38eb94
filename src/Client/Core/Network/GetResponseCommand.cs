namespace Core;

/// <summary>The content of the last message of a kind; null when there was none, the server refused, or it is no table.</summary>
public sealed class GetResponseCommand(IResponseCache responses)
    : ICommand<(byte Code, GetResponseCommand.ResponseType Type), Table?>, ICommand<ResponseKey, Table?>
{
    public enum ResponseType { Event = 0, OpCustom = 1 }

    public Table? Execute((byte Code, ResponseType Type) param) => Execute(
        param.Type == ResponseType.Event ? ResponseKey.ForEvent(param.Code) : ResponseKey.ForOpCustom(param.Code));

    public Table? Execute(ResponseKey key) =>
        responses.GetEventResponse(key) is { IsSuccessful: true, Value: Table content } ? content : null;
}
