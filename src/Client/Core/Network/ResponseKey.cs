namespace Core;

/// <summary>Under which one kind of message of the server is kept. Of each kind only the last message is.</summary>
/// <param name="groupCode">The event's or the request's code.</param>
/// <param name="actionCode">What happened in the match; 0 for all other events.</param>
public readonly record struct ResponseKey(ResponseKey.Kind kind, byte groupCode, int actionCode)
{
    public enum Kind : byte
    {
        /// <summary>An event, or the refusal of a game request.</summary>
        Event = 0,

        /// <summary>The answer to a request.</summary>
        OpCustom = 1,
        Ping = 2,
    }

    public static ResponseKey ForEvent(byte eventCode, short actionCode = 0) => new(Kind.Event, eventCode, actionCode);
    public static ResponseKey ForOpCustom(byte eventCode) => new(Kind.OpCustom, eventCode, 0);
    public static ResponseKey ForPing() => new(Kind.Ping, 0, 0);

    public override string ToString() => $"Kind = {kind}, GroupCode = {groupCode}, ActionCode = {actionCode}";
}
