namespace Components.CreateGame;

/// <summary>
/// Takes the dearest table that the player has opened and can pay, and goes to it. Where he can't pay for any, the server
/// decides about the cheapest: it may keep a seat for him at a match that he has paid for already.
/// </summary>
public sealed class SetupQuickDuelSettingsCommand(
    DuelGameModel model, IPlayerGlobalData player, IContextManager contexts, SceneTransitionController scenes, Signals signalBus) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        var tables = model.BetSwitcher.Tables;
        var open = tables.Where(table => table.Bet > 0 && table.Level <= player.Level).ToList();
        if ((open.Where(table => table.Bet <= player.ChipsBalance).MaxBy(table => table.Bet) ?? open.MinBy(table => table.Bet)) is { } chosen)
        {
            model.BetSwitcher.CurrentBetIndex = tables.IndexOf(chosen);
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
