using Protocol.Messages;

namespace Protocol.Realtime;

public sealed partial class RealtimeClient
{
    private void Hear(byte[] message)
    {
        try
        {
            Hear(Notice.Read(message));
        }
        catch (ProtocolException error)
        {
            Lose(DisconnectCause.ProtocolError, error.Message);
        }
    }

    /// <summary>An answer that nobody waits for any more is passed over.</summary>
    private void Hear(Notice notice)
    {
        switch (notice)
        {
            case LoggedIn when State == ClientState.Authenticating:
                GoOnAfterLogin();
                break;
            case LoginRefused refusal when State == ClientState.Authenticating:
                _watchers.Tell<IConnectionWatcher>(watcher => watcher.LoginRefused(refusal.Message));
                Lose(DisconnectCause.LoginRefused, refusal.Message);
                break;
            case LobbyJoined when _wish == Wish.Lobby:
                Answered();
                Enter(ClientState.JoinedLobby);
                break;
            case RoomJoined joined when _wish is Wish.NewRoom or Wish.NamedRoom or Wish.RandomRoom:
                Answered();
                EnterRoom(joined);
                break;
            case RoomRefused refusal when _wish is Wish.NewRoom or Wish.NamedRoom or Wish.RandomRoom:
                TellRefusal(Answered(), refusal);
                break;
            case RoomLeft when CurrentRoom is not null:
                Answered();
                BeOutOfRoom();
                break;
            case ServerEvent received:
                _watchers.Tell<IEventWatcher>(watcher => watcher.EventReceived(received));
                break;
            case OperationResponse response:
                _watchers.Try(() => ResponseReceived?.Invoke(response));
                break;
            case PushNotification push:
                _watchers.Try(() => PushReceived?.Invoke(push));
                break;
            case Goodbye goodbye:
                Lose(DisconnectCause.ByServer, goodbye.Reason);
                break;
            default:
                if (CurrentRoom is { } room)
                    HearInRoom(room, notice);
                break;
        }
    }

    private void HearInRoom(Room room, Notice notice)
    {
        switch (notice)
        {
            case PlayerEntered entered:
                var newcomer = room.Enter(entered);
                _watchers.Tell<IRoomWatcher>(watcher => watcher.PlayerEntered(newcomer));
                break;
            case PlayerLeft left when room.Find(left.ActorNumber) is { } player:
                room.Leave(player, left.IsInactive);
                _watchers.Tell<IRoomWatcher>(watcher => watcher.PlayerLeft(player));
                break;
            case PlayerPropertiesChanged change when room.Find(change.ActorNumber) is { } player:
                player.CustomProperties.Apply(change.Changed);
                _watchers.Tell<IRoomWatcher>(watcher => watcher.PlayerPropertiesChanged(player, change.Changed));
                break;
            case RoomPropertiesChanged change:
                room.CustomProperties.Apply(change.Changed);
                _watchers.Tell<IRoomWatcher>(watcher => watcher.RoomPropertiesChanged(change.Changed));
                break;
        }
    }

    private void GoOnAfterLogin()
    {
        _answer.Stop();
        if (_rejoinsAfterLogin)
            Ask(Wish.NamedRoom, new JoinRoom(_lastRoom!, Rejoin: true), ClientState.Joining);
        else
            BeOnMaster();
    }

    private void BeOnMaster()
    {
        Enter(ClientState.ConnectedToMaster);
        _watchers.Tell<IConnectionWatcher>(watcher => watcher.ConnectedToMaster());
    }

    private void EnterRoom(RoomJoined joined)
    {
        var room = new Room(joined);
        Enter(ClientState.Joining);
        if (State != ClientState.Joining)
            return;

        CurrentRoom = room;
        LocalPlayer = room.LocalPlayer;
        _lastRoom = room.Name;
        Enter(ClientState.Joined);
        if (joined.Created)
            _watchers.Tell<IMatchmakingWatcher>(watcher => watcher.CreatedRoom());
        _watchers.Tell<IMatchmakingWatcher>(watcher => watcher.JoinedRoom());
    }

    private void BeOutOfRoom()
    {
        CurrentRoom = null;
        Enter(ClientState.Leaving);
        _watchers.Tell<IMatchmakingWatcher>(watcher => watcher.LeftRoom());
        if (State == ClientState.Leaving)
            BeOnMaster();
    }

    /// <summary>The state stays as it was, so that nobody takes the refusal for a new arrival in the lobby.</summary>
    private void TellRefusal(Wish wish, RoomRefused refusal)
    {
        _watchers.Tell<IMatchmakingWatcher>(watcher =>
        {
            switch (wish)
            {
                case Wish.NewRoom:
                    watcher.CreateRoomFailed(refusal.Code, refusal.Message);
                    break;
                // With a seat kept for him, a room was found, and only the way in is another one.
                case Wish.RandomRoom when refusal.Code != ReturnCodes.StillInactiveMember:
                    watcher.JoinRandomRoomFailed(refusal.Code, refusal.Message);
                    break;
                default:
                    watcher.JoinRoomFailed(refusal.Code, refusal.Message);
                    break;
            }
        });

        if (State == ClientState.Joining)
            BeOnMaster();
    }

    private Wish Answered()
    {
        var wish = _wish;
        _wish = Wish.None;
        _answer.Stop();
        return wish;
    }
}
