namespace Components.CreateGame;

/// <summary>Takes the dearest table that the player has opened and can pay, and goes to it. A player who can't pay for any is offered chips.</summary>
public sealed class SetupQuickDuelSettingsCommand(
    DuelGameModel model, IPlayerGlobalData player, IContextManager contexts, SceneTransitionController scenes, Signals signalBus) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        var tables = model.BetSwitcher.Tables;
        if (tables.Where(table => table.Bet > 0 && table.Bet <= player.ChipsBalance && table.Level <= player.Level).MaxBy(table => table.Bet) is { } dearest)
        {
            model.BetSwitcher.CurrentBetIndex = tables.IndexOf(dearest);
            contexts.ActivateContext(ExecutionContext.DuelCreation);
            signalBus.Fire(StartCreatingRoomSignal.Duel);
        }
        else
        {
            scenes.Deactivate(SceneNames.Reconnect, false);
            signalBus.Fire(SystemMessageConfigurationSignal.InstantBuyChips);
        }
        return ExecutionResult.Success;
    }
}

public sealed class SetupQuickDuelChain(HandleDuelSetupCommand setup, SetupQuickDuelSettingsCommand settings) : CommandChain(setup, new OnSuccessRunner(settings));

/// <summary>Shows the waiting screen and goes to a room of one kind.</summary>
public sealed class DispatchPlaySignalCommand(SceneTransitionController scenes, Signals signalBus, ExecutionContext context, StartCreatingRoomSignal signal) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => context;

    public override ExecutionResult Execute()
    {
        scenes.LoadAndActivate(SceneNames.Reconnect);
        signalBus.Fire(signal);
        return ExecutionResult.Success;
    }
}
