using static Protocol.NetworkCodes;

namespace Components.GameOver;

/// <summary>The server gives no room for another tournament match: that the tournament is over is told, anything else leads home.</summary>
public sealed class HandleRoomErrorCommand(Signals signalBus) : RunnableCommand<string>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.TournamentGameOver;

    protected override ExecutionResult Execute(string errorMessage)
    {
        if (errorMessage == CustomErrors.GAME_NOT_STARTED)
            signalBus.Fire(SystemMessageConfigurationSignal.TournamentEnded);
        else
            signalBus.Fire(new BackSignal());
        return ExecutionResult.Success;
    }
}
