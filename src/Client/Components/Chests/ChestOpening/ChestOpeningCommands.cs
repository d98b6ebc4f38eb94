using Components.Chest;

namespace Components.ChestOpening;

/// <summary>A tap cuts the fall short, and opens a chest that waits for it.</summary>
public sealed class PressWhenChestOpeningCommand(ChestOpeningModel opening) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        ChestOpeningState? next = opening.ChestOpeningState.Value switch
        {
            ChestOpeningState.Dropping => ChestOpeningState.WaitingForTap,
            ChestOpeningState.WaitingForTap => ChestOpeningState.Opening,
            _ => null,
        };
        opening.ChestOpeningState.Value = next ?? opening.ChestOpeningState.Value;
        return next == null ? ExecutionResult.Failure(FailureReason.Unspecified) : ExecutionResult.Success;
    }
}

public sealed class SetStateForChestOpeningCommand(ChestOpeningModel opening) : RunnableCommand<ChestOpeningState>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(ChestOpeningState state)
    {
        opening.ChestOpeningState.Value = state;
        return ExecutionResult.Success;
    }
}

/// <summary>Deals the next card, or ends when there is none.</summary>
public sealed class ShowPrizeCardCommand(ChestOpeningModel opening) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (opening.CurrentPrizeIndex.Value < opening.Prizes.Count - 1)
            opening.CurrentPrizeIndex.Value++;
        else
            opening.ChestOpeningState.Value = ChestOpeningState.End;
        return ExecutionResult.Success;
    }
}

/// <summary>Shows the next chest that has come meanwhile, or leads back to what lies below.</summary>
public sealed class CloseChestOpeningCommand(ChestOpeningModel opening, SceneTransitionController scenes, IContextManager contexts) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.ChestOpening;

    public override ExecutionResult Execute()
    {
        opening.Close();
        if (opening.ShowNext())
            return ExecutionResult.Success;
        scenes.Deactivate(SceneNames.ChestOpening, false);
        if (opening.ReturnsToLobby)
            contexts.ReturnTo(ExecutionContext.Lobby, scenes);
        return ExecutionResult.Success;
    }
}
