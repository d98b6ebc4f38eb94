namespace GameLogic.Commands;

/// <summary>Shows a short text under the table for a while. A text asked for meanwhile isn't shown, unless it tells of a lost turn.</summary>
public sealed class SetTemporaryMessageCommand(IGameModel gameModel, SetTemporaryMessageCommand.Settings settings, Clock clock) : RunnableAsyncCommand<GameMessage>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Game;

    protected override async Task<ExecutionResult> Execute(GameMessage message)
    {
        if (gameModel.ActiveMessage != GameMessage.None && message != GameMessage.TimeIsUp)
            return ExecutionResult.Failure(FailureReason.ModelState);
        gameModel.ActiveMessage = message;
        await clock.Seconds(Math.Round(settings.MessageDuration * 1000) / 1000);
        if (gameModel.ActiveMessage == message)
            gameModel.ActiveMessage = GameMessage.None;
        return ExecutionResult.Success;
    }

    /// <summary>Both in seconds.</summary>
    public sealed record Settings(float MessageDuration, float FadeDuration);
}
