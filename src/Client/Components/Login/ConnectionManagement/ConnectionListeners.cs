using Protocol.Messages;
using Protocol.Realtime;

namespace Components.ConnectionManagement;

/// <summary>Turns what the realtime client tells about logins and rooms into signals.</summary>
public sealed class ConnectionCallbackListener(RealtimeClient client, ClientOptions options, TellNoConnection noConnection, Signals signalBus) : IConnectionWatcher, IMatchmakingWatcher, IInitialize
{
    public void Initialize() => client.Register(this);

    public void LoginRefused(string message)
    {
        if (message == Protocol.Messages.LoginRefused.VersionNotAllowed)
            noConnection.TellUpdate();
        else if (message == Protocol.Messages.LoginRefused.ServerIsOlder)
            options.RenewServer?.Invoke();
    }

    public void CreateRoomFailed(short returnCode, string message) => signalBus.Fire(new CreateRoomFailedSignal(returnCode, message));
    public void JoinedRoom() => signalBus.Fire<JoinedRoomSignal>();
    public void JoinRoomFailed(short returnCode, string message) => signalBus.Fire(new JoinRoomFailedSignal(returnCode));
    public void JoinRandomRoomFailed(short returnCode, string message) => signalBus.Fire(new JoinRandomRoomFailedSignal(returnCode));
    public void LeftRoom() => signalBus.Fire<LeftRoomSignal>();
}

/// <summary>Starts the way into a room when a feature asks for one.</summary>
public sealed class ConnectionSignalListener(Signals signalBus, IConnectionTasks connectionTasks, ApplicationState applicationState) : IInitialize
{
    public void Initialize() => signalBus.On<StartCreatingRoomSignal>(signal =>
    {
        // Whatever he played before, he is in no match now.
        applicationState.IsGameRunning = false;
        if (signal.RoomType == StartCreatingRoomSignal.Type.Tournament)
            connectionTasks.CreateTournamentRoom();
        else
            connectionTasks.CreateOrJoinRoom();
    });
}
