namespace GameLogic.Commands;

/// <summary>
/// Takes over one kind of thing that happened in the match. A refused request is a failure; a message that can't be
/// read is reported and passed over.
/// </summary>
/// <param name="action">Code of what happened.</param>
/// <param name="name">For the report.</param>
public abstract class HandleGameEventCommand(IResponseCache responses, short action, string name) : GameCommand
{
    /// <summary>The round being played by the player whose turn it is.</summary>
    protected IRound CurrentRound => gameModel.GetActivePlayer().Scoreboard.GetCurrentRound()
        ?? throw new ProtocolException("No round is being played.");

    public override ExecutionResult Execute()
    {
        if (responses.GetGameEventResponse(NetworkCodes.Game.EventCode, action) is not { IsSuccessful: true, Value: Table content })
        {
            HandleRefusal();
            return Fail();
        }
        try
        {
            Handle(content);
        }
        catch (Exception error) when (error is ProtocolException or FormatException)
        {
            return HandleUnreadable(error);
        }
        return ExecutionResult.Success;
    }

    protected abstract void Handle(Table content);

    /// <summary>No other answer follows; the server says how the match stands instead.</summary>
    protected virtual void HandleRefusal() => gameModel.EndingAction = EndingAction.None;

    protected virtual ExecutionResult HandleUnreadable(Exception error)
    {
        Debug.LogExceptionForReport($"Couldn't parse {name}: {error.Message}");
        return ExecutionResult.Success;
    }
}
