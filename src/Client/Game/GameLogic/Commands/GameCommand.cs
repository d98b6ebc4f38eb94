using GameLogic.Settings;

namespace GameLogic.Commands;

/// <summary>A command of the match: it knows the model and the rules, and runs only while a match is on.</summary>
public abstract class GameCommand : RunnableCommand
{
    protected IGameModel gameModel = null!;
    protected GameRules rules = null!;

    /// <summary>The desk row being filled.</summary>
    protected IRow CurrentRow => gameModel.Desk.GetCurrentRow() ?? throw new InvalidOperationException("The desk is full.");

    [Inject]
    public void InitGameCommand(IGameModel gameModel, GameRules rules) => (this.gameModel, this.rules) = (gameModel, rules);

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Game;

    protected static ExecutionResult Fail(FailureReason reason = FailureReason.Unspecified) => ExecutionResult.Failure(reason);
}

/// <inheritdoc cref="GameCommand"/>
public abstract class GameAsyncCommand : RunnableAsyncCommand
{
    protected IGameModel gameModel = null!;
    protected GameRules rules = null!;

    [Inject]
    public void InitGameCommand(IGameModel gameModel, GameRules rules) => (this.gameModel, this.rules) = (gameModel, rules);

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Game;
}
