namespace Components.CreateGame;

/// <summary>The play button: for a duel or a risk match, whichever is being chosen.</summary>
public sealed class PlaySignalHandlerCommand(DuelGameModel duelModel, RiskGameModel riskModel, IContextManager contexts, PlaySignalProcessorChain processor)
{
    public void Execute()
    {
        if (contexts.IsActive(ExecutionContext.DuelCreation))
            processor.Execute(duelModel, StartCreatingRoomSignal.Duel);
        else if (contexts.IsActive(ExecutionContext.RiskCreation))
            processor.Execute(riskModel, StartCreatingRoomSignal.Risk);
    }
}

/// <summary>Goes to the chosen table, if the player has opened it and can pay. Else he is told what is missing.</summary>
public sealed class PlaySignalProcessorChain(IPlayerGlobalData player, SceneTransitionController scenes, Signals signalBus)
{
    public void Execute(IGameCreationModel model, StartCreatingRoomSignal signal)
    {
        var result = CheckCreationData(model);
        if (result.IsSuccess)
        {
            scenes.LoadAndActivate(SceneNames.Reconnect);
            signalBus.Fire(new SetTextForMessageBoxSignal(ScriptLocalization.creating_room));
            signalBus.Fire(signal);
            return;
        }
        scenes.Deactivate(SceneNames.Reconnect, immediately: false);
        signalBus.Fire(result.FailureReason == FailureReason.InsufficientLevel
            ? SystemMessageConfigurationSignal.InsufficientLevel
            : SystemMessageConfigurationSignal.InstantBuyChips);
    }

    public ExecutionResult CheckCreationData(IGameCreationModel model) =>
        player.Level < model.GetCurrentLevel() ? ExecutionResult.Failure(FailureReason.InsufficientLevel)
        // Before the tables the server decides: it may keep a seat for him at a match that he has paid for already.
        : player.ChipsBalance < model.GetCurrentBet() && !scenes.IsInSight(SceneNames.SelectGameScene) ? ExecutionResult.Failure(FailureReason.InsufficientChips)
        : ExecutionResult.Success;
}
