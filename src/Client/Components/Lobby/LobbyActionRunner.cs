namespace Components.Lobby;

/// <summary>The way from a button of the lobby to its command. While a tutorial or an unlocking plays, presses are lost.</summary>
public sealed class LobbyActionRunner<T>(T command, ApplicationState applicationState) where T : IRunnable
{
    public void Run()
    {
        if (!applicationState.LobbyInputBlocked)
            command.Run();
    }
}

public static class LobbyActionBinding
{
    /// <summary>Runs a command for a button of the lobby.</summary>
    public static SignalBinding RunsInLobby<TCommand>(this SignalBinding line) where TCommand : IRunnable =>
        line.Does(container => container.Make<LobbyActionRunner<TCommand>>().Run());
}
