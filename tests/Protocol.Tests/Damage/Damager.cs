/*
 * Builds random but well-formed requests and notices, and turns their bytes into damaged ones.
 * Request and Notice choose a kind and fill it through Table, Value and Text; Damage then takes
 * the serialised bytes, and a second message to borrow from, through one or more rounds of Spoil.
 * Each choice is drawn from the one Random handed in, so adding, removing or reordering a draw
 * changes what follows for a given seed.
 */
using Protocol.Messages;

namespace Protocol.Tests.Damage;

/// <summary>Makes sound messages of every kind, and spoils them.</summary>
internal sealed class Damager(Random chance)
{
    private static readonly int[] _telling = [0, 1, 2, 0x7f, 0x80, 0xff];

    public Request Request() => chance.Next(10) switch
    {
        0 => new Login(Text(), Credentials()),
        1 => new JoinLobby(Text(), LobbyType.Sql),
        2 => new CreateRoom(Text(), new() { MaxPlayers = 2, Plugins = [Text()], CustomProperties = Table(2), LobbyProperties = [Text(), Text()] }),
        3 => new JoinRoom(Text(), chance.Next(2) == 0),
        4 => new JoinRandomRoom(Table(1), 2, $"C0={chance.Next()} AND C1=0"),
        5 => new LeaveRoom(chance.Next(2) == 0),
        6 => new SetPlayerProperties(Table(1)),
        7 => new RaiseEvent((byte)chance.Next(256), Table(3), [chance.Next()]),
        8 => new CustomRequest((short)chance.Next(200), Table(3)),
        _ => new Ping(Table(0)),
    };

    /// <summary>
    /// Fourteen draws fall on thirteen kinds: a joined room comes twice as often as any other.
    /// </summary>
    public Notice Notice() => chance.Next(14) switch
    {
        0 => new LoggedIn(),
        1 => new LoginRefused(Text()),
        2 => new LobbyJoined(),
        3 or 4 => Room(),
        5 => new RoomRefused(1, Text()),
        6 => new RoomLeft(),
        7 => new PlayerEntered(chance.Next(4), Table(2)),
        8 => new PlayerLeft(chance.Next(4), chance.Next(2) == 0),
        9 => new PlayerPropertiesChanged(chance.Next(4), Table(2)),
        10 => new RoomPropertiesChanged(Table(2)),
        11 => OperationResponse.To((short)chance.Next(200), Table(3)),
        12 => new PushNotification(Table(1)),
        _ => new ServerEvent((byte)chance.Next(200), Table(3)),
    };

    public RoomJoined Room() => new(
        Text(), Created: true, MaxPlayers: 2, ActorNumber: 1, Table(2), [new(1, false, Table(1)), new(2, true, Table(1))]);

    /// <summary>Mostly one small fault, sometimes several, sometimes pure noise.</summary>
    public byte[] Damage(byte[] message, byte[] other)
    {
        // One call in fifty gives noise of 0 to 299 bytes, so an empty message can occur.
        if (chance.Next(50) == 0)
        {
            message = new byte[chance.Next(300)];
            chance.NextBytes(message);
            return message;
        }

        // One in eight of the rest gets ten faults, each laid on the result of the one before.
        for (int faults = chance.Next(8) == 0 ? 10 : 1; faults > 0; faults--)
            message = Spoil(message, other);
        return message;
    }

    /// <summary>
    /// The result is a new array, so the caller's message stays as it was. With message ABCD and at
    /// = 2: AB, CD, AB?CD, AB and a tail of the other, ABABCD, or one changed byte in place, which
    /// has three chances in seven.
    /// </summary>
    private byte[] Spoil(byte[] message, byte[] other)
    {
        int at = chance.Next(message.Length + 1);
        byte telling = (byte)_telling[chance.Next(_telling.Length)];
        switch (chance.Next(7))
        {
            case 0:
                return message[..at];
            case 1:
                return message[at..];
            case 2:
                return [.. message[..at], telling, .. message[at..]];
            case 3:
                return [.. message[..at], .. other[chance.Next(other.Length + 1)..]];
            case 4:
                return [.. message[..at], .. message[..at], .. message[at..]];
            default:
                byte[] copy = [.. message];
                // At the very end there is no byte to change, and the copy goes out sound.
                if (at < copy.Length)
                    copy[at] = chance.Next(2) == 0 ? telling : (byte)(copy[at] ^ (1 << chance.Next(8)));
                return copy;
        }
    }

    private Table Table(int depth)
    {
        var table = new Table();
        for (int count = chance.Next(6); count > 0; count--)
        {
            object key = chance.Next(2) == 0 ? (byte)chance.Next(31) : Text();
            // The indexer lets the same key be drawn twice, so a table may hold fewer entries than
            // were drawn.
            table[key] = Value(depth);
        }

        return table;
    }

    /// <summary>
    /// Nested tables need a draw of 15 or more, which depth 0 rules out; so the recursion ends, and
    /// Table(0) is flat.
    /// </summary>
    private object? Value(int depth) => chance.Next(depth > 0 ? 18 : 15) switch
    {
        0 => null,
        1 => true,
        2 => (byte)chance.Next(256),
        3 => (short)chance.Next(),
        4 => chance.Next(),
        5 => chance.NextInt64(),
        6 => chance.NextSingle(),
        7 => chance.NextDouble(),
        8 or 9 => Text(),
        10 => new byte[chance.Next(40)],
        11 => new int[chance.Next(10)],
        12 => new[] { Text(), Text() },
        13 => new short[][] { [1, 2], [] },
        14 => new float[chance.Next(3)],
        15 or 16 => Table(depth - 1),
        _ => new[] { Table(depth - 1), Table(depth - 1) },
    };

    private Credentials Credentials()
    {
        var credentials = new Credentials(Text());
        credentials.Add("uid", Text());
        credentials.Add("version", Text());
        return credentials;
    }

    private string Text() => chance.Next(4) switch
    {
        0 => "",
        1 => "ready",
        2 => "Зелёный & 100 %",
        _ => chance.Next().ToString(),
    };
}
