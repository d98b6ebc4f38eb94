using Protocol;
using Protocol.Lobby;
using Protocol.Messages;
using Protocol.Serving;
using Server.Accounts;
using Server.Loop;
using Server.Rooms;
using Server.Social;

namespace Server.Lobby;

/// <summary>Hears every client: lets it in, and takes what it asks to the lobby, to the rooms or to its match.</summary>
internal sealed class Reception(
    LoginDesk desk,
    AccountBook accounts,
    RoomList rooms,
    RequestDesk requests,
    QuickChat chat,
    Friendships friendships,
    PlayerDescriber describer,
    IReadOnlyList<ILobbyNews> lobbyNews,
    OnlinePlayers players,
    ServerLoop loop,
    ServerLog log,
    Faults faults,
    Func<string, string> assetsFor) : IPeerHandler
{
    /// <summary>Who was thrown out for a flood stays out for so long, or he would be back with the next one at once.</summary>
    private static readonly TimeSpan _calm = TimeSpan.FromSeconds(10);

    private readonly HashSet<int> _flooders = [];

    /// <summary>Players came or went.</summary>
    public event Action? CountChanged;

    /// <summary>Logged-in players.</summary>
    public int Count => players.Count;

    public void Received(Peer peer, Request request)
    {
        try
        {
            if (request is Login login)
                Enter(peer, login);
            else if (peer.Session is Session session)
                Hear(session, request);
        }
        catch (Exception error) when (request is Login && AccountDatabase.IsFull(error))
        {
            peer.Send(new LoginRefused(LoginRefused.CannotWrite));
            throw;
        }
        catch (ProtocolException error)
        {
            // Part of the message makes sense and part does not: no player's client sends that.
            if (peer.Session is Session session)
                log.Misused(session.PlayerId, request.GetType().Name, error.Message);
            peer.Drop(error.Message);
        }
    }

    public void Closed(Peer peer, string reason)
    {
        if (peer is { HasFlooded: true, Session: Session flooder } && _flooders.Add(flooder.PlayerId))
            loop.After(_calm, () => _flooders.Remove(flooder.PlayerId));
        if (peer.Session is not Session session)
            log.Dropped(peer.Address, reason);
        else if (players.Find(session.PlayerId) == session)
            SeeOut(session, reason);
    }

    /// <summary>Tells a player news of himself when his client may hear them, and nothing before it is safe on the disk.</summary>
    public void Changed(Account account)
    {
        if (players.Find(account.Id) is not { } session)
            return;
        session.Peer.HoldUntil(accounts.WhenSaved);
        session.News.Changed();
    }

    /// <summary>Ends whatever a player does here.</summary>
    public void Dismiss(int playerId, string why)
    {
        rooms.GiveUpSeat(playerId);
        if (players.Find(playerId) is not { } session)
            return;
        SeeOut(session, why);
        session.Peer.Drop(why);
    }

    private void Enter(Peer peer, Login login)
    {
        var (account, refusal) = desk.Enter(login);
        if (account is null)
        {
            peer.Send(new LoginRefused(refusal!));
            return;
        }

        if (_flooders.Contains(account.Id))
        {
            peer.Send(new LoginRefused("The player has sent too much."));
            return;
        }

        if (players.Find(account.Id) is { } earlier)
        {
            const string why = "The player has logged in again.";
            SeeOut(earlier, why);
            earlier.Peer.Drop(why);
        }

        var session = new Session(peer, account.Id, assetsFor(peer.Address), one => new InfoNews(one, accounts, describer, lobbyNews, loop));
        peer.Session = session;
        players.Add(session);
        log.LoggedIn(account.Id, peer.Address);
        peer.HoldUntil(accounts.WhenSaved);
        session.Send(new LoggedIn());
        CountChanged?.Invoke();
    }

    private void SeeOut(Session session, string why)
    {
        players.Remove(session);
        session.News.LeaveLobby();
        rooms.Drop(session);
        log.Left(session.PlayerId, why);
        CountChanged?.Invoke();
    }

    private void Hear(Session session, Request request)
    {
        switch (request)
        {
            case Ping:
                session.Send(new OperationResponse(OperationCodes.Ping, ReturnCodes.Ok, Table.Empty));
                break;
            case JoinLobby when session.Seat is null:
                session.Send(new LobbyJoined());
                session.News.EnterLobby();
                if (accounts.TellLoss(session.PlayerId) is var loss and not Loss.Nothing)
                    session.Tell(new AccountDamaged(IsLost: loss == Loss.Everything));
                if (rooms.FindWaitingMatch(session.PlayerId) is { } room)
                    session.Tell(new MatchWaits(room));
                break;
            case CreateRoom or JoinRoom or JoinRandomRoom:
                Seat(session, request);
                break;
            case LeaveRoom when session.Seat is { } seat:
                seat.Room.Leave(seat);
                break;
            case SetPlayerProperties change when session.Seat is { } seat:
                SetReady(seat, change.Changed);
                break;
            case RaiseEvent raised when session.Seat is { } seat:
                Raise(seat, raised);
                break;
            case CustomRequest asked when asked.Code == faults.UnansweredRequest:
                faults.UnansweredRequest = null;
                break;
            case CustomRequest asked:
                requests.Answer(session, asked);
                break;

            // The seat was taken away while the message was on its way.
            case LeaveRoom or SetPlayerProperties or RaiseEvent:
                break;
            default:
                throw new ProtocolException($"{request.GetType().Name} makes no sense here.");
        }
    }

    private void Seat(Session session, Request request)
    {
        var refusal = request switch
        {
            _ when session.Seat is not null => new RoomRefused(ReturnCodes.Refused, "The player is in a room."),
            CreateRoom when faults.RoomRefusal is { } message => new RoomRefused(ReturnCodes.Refused, message),
            CreateRoom wish => rooms.Create(session, wish),
            JoinRandomRoom wish => rooms.JoinRandom(session, wish),
            _ => rooms.Join(session, (JoinRoom)request),
        };
        if (refusal is null)
        {
            session.News.LeaveLobby();
            return;
        }

        if (request is CreateRoom)
            faults.RoomRefusal = null;
        log.RoomRefused(session.PlayerId, refusal.Message);
        session.Send(refusal);
        // Whoever asks for a room sees the lobby, and what has become of his last match needn't wait.
        session.News.SeesLobby();
        session.News.Changed();
    }

    /// <summary>"ready" is all that a player says of himself; the rest is known.</summary>
    private void SetReady(Seat seat, Table changed)
    {
        seat.SetProperties(new Table { { PlayerCustomPropertyNames.Ready, changed.Get<bool>(PlayerCustomPropertyNames.Ready) } });
        seat.Room.Referee.ReadyChanged(seat);
    }

    private void Raise(Seat seat, RaiseEvent raised)
    {
        switch (raised.Code)
        {
            case NetworkCodes.Game.EventCode when faults.GameRefusal is var (request, error):
                faults.GameRefusal = null;
                seat.Refuse(request, error);
                break;
            case NetworkCodes.Game.EventCode or NetworkCodes.Sync.EventCode:
                seat.Room.Referee.Requested(seat, raised.Code, raised.Content);
                break;
            case NetworkCodes.Friends.EventCode:
                friendships.AskOpponent(seat, raised.Content);
                break;
            case NetworkCodes.Game.SendChatMessage when !chat.Pass(seat, raised.Content):
                log.Misused(seat.AccountId, "A chat message", "It is none of those on offer.");
                break;
            case NetworkCodes.Game.SendChatMessage:
                break;
            default:
                log.Misused(seat.AccountId, $"Event {raised.Code}", "Nobody in the room listens to it.");
                break;
        }
    }
}
