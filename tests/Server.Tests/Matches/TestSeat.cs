using Protocol;
using Server.Matches;

namespace Server.Tests.Matches;

/// <summary>A player's end of the connection. Everything passes through bytes, as on the way to a client.</summary>
internal sealed class TestSeat(TestRoom room, int actorNumber, int accountId, IComputerPlayer? computer) : IMatchSeat
{
    private const byte Refusal = 253;

    private readonly List<(byte Code, Table Content)> _heard = [];
    private int _lastId;

    public event Action<byte, Table>? Received;

    public event Action<short, int>? Refused;

    public int ActorNumber => actorNumber;

    public int AccountId => accountId;

    public bool IsConnected { get; private set; } = true;

    /// <summary>Messages get lost, though nobody has noticed yet that the connection is gone.</summary>
    public bool IsDeaf { get; set; }

    public bool IsReady => Properties["ready"] is true;

    public Table Properties { get; } = computer?.Properties ?? [];

    /// <summary>What the player was told, one line for each message.</summary>
    public List<string> Heard => [.. _heard.Select(message => Line(message.Code, message.Content))];

    public void Send(byte eventCode, Table content)
    {
        if (!IsConnected || IsDeaf)
            return;
        var received = TableCodec.Decode(TableCodec.Encode(content));
        _heard.Add((eventCode, received));
        computer?.Receive(eventCode, received);
        Received?.Invoke(eventCode, received);
    }

    public void Refuse(short request, int error)
    {
        _heard.Add((Refusal, new Table { [0] = request, [1] = error }));
        Refused?.Invoke(request, error);
    }

    public void SetProperties(Table changes)
    {
        foreach (var (key, value) in TableCodec.Decode(TableCodec.Encode(changes)))
            Properties[key] = value;
    }

    public void Announce(Table changes) => SetProperties(changes);

    public void Forget() => _heard.Clear();

    public void CallReady()
    {
        Properties["ready"] = true;
        room.Referee.ReadyChanged(this);
    }

    public void Drop()
    {
        IsConnected = false;
        room.Referee.Dropped(this);
    }

    public void Return(bool isNew = false)
    {
        IsConnected = true;
        room.Referee.Returned(this, isNew);
    }

    public void AskForSnapshot() => room.Referee.Requested(this, NetworkCodes.Sync.EventCode, []);

    /// <summary>Sends a game request written like "12 155, 11": the codes with their contents.</summary>
    /// <returns>What he was told at once.</returns>
    public IReadOnlyList<string> Ask(string steps) => Ask(_lastId + 1, steps);

    public IReadOnlyList<string> Ask(int id, string steps)
    {
        var before = _heard.Count;
        _lastId = id - 1;
        Say(steps);
        return Heard[before..];
    }

    public void Say(string steps)
    {
        var parsed = steps.Split(", ").Select(step => step.Split(' ')).ToList();
        Raise(new Table
        {
            [0] = (short)16,
            [1] = new Table
            {
                [0] = ++_lastId,
                [1] = parsed.Select(step => short.Parse(step[0])).ToArray(),
                [2] = parsed.Select(Content).ToArray(),
            },
        });
    }

    public void Raise(Table content) =>
        room.Referee.Requested(this, NetworkCodes.Game.EventCode, TableCodec.Decode(TableCodec.Encode(content)));

    private static Table Content(string[] step)
    {
        var content = new Table();
        for (byte key = 0; key < step.Length - 1; key++)
            content[key] = step[0] == "13" ? byte.Parse(step[key + 1]) : step[key + 1];
        return content;
    }

    private static string Line(byte eventCode, Table content) => eventCode switch
    {
        Refusal => $"refused {content[0]}: {content[1]}",
        NetworkCodes.Game.EventCode => string.Join(" ", content.TryGet<Table[]>(2, out var events) ? events.Select(Short) : [Short(content)]),
        _ => $"{eventCode} {content}",
    };

    // {0: 20, 1: 1, 2: 30} is written 20 {1: 1, 2: 30}.
    private static string Short(Table gameEvent)
    {
        var text = gameEvent.ToString()[4..];
        var end = text.IndexOf(',');
        return $"{text[..end]} {{{text[(end + 2)..]}";
    }
}
