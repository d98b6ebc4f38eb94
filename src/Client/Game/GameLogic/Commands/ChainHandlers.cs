using GameLogic.Settings;

namespace GameLogic.Commands;

/// <summary>The cup means what the state of the turn makes of it; where it means nothing, the player is told why.</summary>
public sealed class PreRollCheckCommandHandler(
    IGameModel model,
    GameRules rules,
    RequestRollCommand roll,
    DobrixChain acceptLoss,
    UiButtonsInteractivityChain buttons,
    SetTemporaryMessageCommand message) : CommandContinuation
{
    protected override void OnSuccess()
    {
        roll.Run();
        buttons.Run();
    }

    protected override void OnFailure(FailureReason reason)
    {
        switch (reason)
        {
            case FailureReason.TryingToRollWhenStateIsDobrix:
                acceptLoss.Run();
                break;
            case FailureReason.TryingToRollWhenStateIsFreeRoll:
                OnSuccess();
                break;
            case FailureReason.NotAnActivePlayer:
                message.Run(GameMessage.OpponentsTurn);
                break;
            case FailureReason.TryingToRollWhenRowIsEmpty:
                message.Run(model.GetCallToPick(rules));
                break;
            case FailureReason.TryingToRollWhenRowIsInvalid:
                message.Run(model.GetFaultOfPick());
                break;
        }
    }
}

/// <summary>Only a lost roll changes what the player can do once the dice lie still.</summary>
public sealed class EndRollCommandHandler(UiButtonsInteractivityChain buttons) : CommandContinuation
{
    protected override void OnFailure(FailureReason reason)
    {
        if (reason == FailureReason.ActionsNotPossible)
            buttons.Run();
    }
}

public sealed class PreCollectCheckCommandHandler(
    IGameModel model,
    GameRules rules,
    RequestCollectAndEndRoundCommand collect,
    RunnableSoundPlayer.Factory sounds,
    UiButtonsInteractivityChain buttons,
    SetTemporaryMessageCommand message) : CommandContinuation
{
    private readonly IRunnable _collect = GameChains.InOrder(collect, sounds(Sounds.ButtonClick), buttons);

    protected override void OnSuccess() => _collect.Run();

    protected override void OnFailure(FailureReason reason) =>
        message.Run(reason == FailureReason.NotAnActivePlayer ? GameMessage.OpponentsTurn : model.GetCallToPick(rules));
}

public sealed class PickCheckHandler(
    PickTheDieCommand pick,
    RequestPickValidationCommand tell,
    ValidateRowChain validate,
    SetTemporaryMessageCommand message) : CommandContinuation
{
    private readonly IRunnable _pick = GameChains.InOrder(pick, tell, validate);

    protected override void OnSuccess() => _pick.Run();

    protected override void OnFailure(FailureReason reason)
    {
        if (reason == FailureReason.NotAnActivePlayer)
            message.Run(GameMessage.OpponentsTurn);
    }
}

public sealed class CollectButtonStateSetter(IClientSideModel model) : CommandContinuation
{
    protected override void OnSuccess() => model.IsCollectInteractive = CollectButtonState.CollectInteractable;

    protected override void OnFailure(FailureReason reason) => model.IsCollectInteractive =
        reason == FailureReason.NotAnActivePlayer ? CollectButtonState.TurnOfOpponent : CollectButtonState.CollectInactive;
}
