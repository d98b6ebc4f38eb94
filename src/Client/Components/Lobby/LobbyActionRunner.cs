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
