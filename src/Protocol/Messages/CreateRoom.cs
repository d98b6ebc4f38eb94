using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>Answered by <see cref="RoomJoined"/> or <see cref="RoomRefused"/>. Without a name the server finds one.</summary>
public sealed record CreateRoom(string? Name, RoomOptions Options) : Request
{
    internal const byte Number = 3;

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Text(Name ?? "");
        to.Byte(Options.MaxPlayers);
        to.Int(Options.EmptyRoomTtl ?? -1);
        to.Texts(Options.Plugins);
        to.Table(Options.CustomProperties);
        to.Texts(Options.LobbyProperties);
    }

    internal static CreateRoom Read(MessageReader from)
    {
        var name = from.Text();
        var options = new RoomOptions
        {
            MaxPlayers = from.Byte(),
            EmptyRoomTtl = from.Int() is int milliseconds and >= 0 ? milliseconds : null,
            Plugins = from.Texts(),
            CustomProperties = from.Table(),
            LobbyProperties = from.Texts(),
        };
        return new(name.Length == 0 ? null : name, options);
    }
}
