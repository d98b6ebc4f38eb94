using static Protocol.NetworkCodes;

namespace Components.GameOver;

/// <summary>The server gives no room for another tournament match: that the tournament is over is told, anything else leads home.</summary>
public sealed class HandleRoomErrorCommand(Signals signalBus) : RunnableCommand
{
    public string ErrorMessage { get; set; } = "";

    public override ExecutionContext GetAllowedContext() => ExecutionContext.TournamentGameOver;

    public override ExecutionResult Execute()
    {
        if (ErrorMessage == CustomErrors.GAME_NOT_STARTED)
            signalBus.Fire(SystemMessageConfigurationSignal.TournamentEnded);
        else
            signalBus.Fire(new BackSignal());
        return ExecutionResult.Success;
    }
}
