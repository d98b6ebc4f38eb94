namespace GameLogic.Commands;

// What follows from what in a match: first what the local player does, then what the server tells, then the buttons.

public static class GameChains
{
    /// <summary>One after the other, whatever becomes of each.</summary>
    internal static IRunnable InOrder(params ReadOnlySpan<IRunnable> links) =>
        links.Length == 1 ? links[0] : links[0].ToChain().Then(InOrder(links[1..]));
}

public sealed class RollChain(PreRollCheckCommand check, PreRollCheckCommandHandler handler) : CommandChain(check, handler);

public sealed class DobrixChain(DobrixCommand acceptLoss, RequestDobrixAndEndRoundCommand request)
    : CommandChain(acceptLoss, new UnconditionalRunner(request));

public sealed class EndRollChain(EndRollCommand endRoll, EndRollCommandHandler handler) : CommandChain(endRoll, handler);

public sealed class CollectChain(CheckIfCanCollectCommand check, PreCollectCheckCommandHandler handler) : CommandChain(check, handler);

public sealed class PickTheDieChain(CheckIfCanPickCommand check, PickCheckHandler handler) : CommandChain(check, handler);

public sealed class RemoveDieChain(RemoveDieFromRowCommand find, PickTheDieChain pick) : CommandChain(find, new OnSuccessRunner(pick));

/// <summary>The server knows of this move already.</summary>
public sealed class ShowDiePickingChain(CheckIfCanRenderPickCommand check, PickTheDieCommand pick, ValidateRowChain validate)
    : CommandChain(check, new OnSuccessRunner(GameChains.InOrder(pick, validate)));

public sealed class ValidateRowChain(
    ValidationRowCommand validate,
    UpdateScoreBoardCommand showScore,
    FreeRollCommand freeRoll,
    UiButtonsInteractivityChain buttons)
    : CommandChain(validate, new OnSuccessRunner(GameChains.InOrder(showScore, freeRoll, buttons)));

public sealed class AdditionalRollChain(
    CheckIfCanDoAdditionalRollCommand check,
    RequestAdditionalRollCommand request,
    RunnableSoundPlayer.Factory sounds,
    UiButtonsInteractivityChain buttons)
    : CommandChain(check, new OnSuccessRunner(GameChains.InOrder(request, sounds(Sounds.ButtonClick), buttons)));

public sealed class DoublePointsChain(
    CheckIfCanDoubleCommand check,
    RequestDoublePointsCommand request,
    RunnableSoundPlayer.Factory sounds,
    UiButtonsInteractivityChain buttons)
    : CommandChain(check, new OnSuccessRunner(GameChains.InOrder(request, sounds(Sounds.ButtonClick), buttons)));

public sealed class UndobrixChain(
    CheckIfCanUndobrixCommand check,
    RequestUnDobrixCommand request,
    RunnableSoundPlayer.Factory sounds,
    UiButtonsInteractivityChain buttons)
    : CommandChain(check, new OnSuccessRunner(GameChains.InOrder(request, sounds(Sounds.ButtonClick), buttons)));

public sealed class NewGameChain(
    HandleStartGameCommand start,
    NewGameCommand newGame,
    TryStartingNewTurnCommand nextTurn,
    SetupDuelChestCommand setupChests,
    UiButtonsInteractivityChain buttons)
    : CommandChain(start, new OnSuccessRunner(GameChains.InOrder(newGame, nextTurn, setupChests, buttons)));

public sealed class HandleRollResponseChain(HandleRollResponseCommand roll, DelayedDiceHighlightCommand highlight)
    : CommandChain(roll, new OnSuccessRunner(highlight));

public sealed class HandleCollectResponseChain(HandleEndRoundCommand endRound, EndRoundChain clear)
    : CommandChain(endRound, new OnSuccessRunner(clear));

public sealed class EndRoundChain(
    EndRoundCommand endRound,
    UiButtonsInteractivityChain buttons,
    UpdateDuelChestCurrentInfoCommand updateChests,
    TryStartingNewTurnCommand nextTurn)
    : CommandChain(endRound, new UnconditionalRunner(GameChains.InOrder(buttons, updateChests, nextTurn)));

public sealed class AfterActionChain(HandleAfterActionCommand afterAction, TryStartingNewTurnCommand nextTurn, UiButtonsInteractivityChain buttons)
    : CommandChain(afterAction, new UnconditionalRunner(GameChains.InOrder(nextTurn, buttons)));

public sealed class UsePowerDiceChain(
    HandleUsePowerDiceCommand use,
    RequestSyncCommand sync,
    RunnableSoundPlayer.Factory sounds,
    UiButtonsInteractivityChain buttons)
    : CommandChain(use, new CommandRunningHandler(
        onFailureCommand: GameChains.InOrder(sync, buttons),
        onSuccessCommand: GameChains.InOrder(sounds(Sounds.PowerDiceRelease), buttons)));

public sealed class SyncChain(
    HandleSyncCommand sync,
    ReplayLostActionsCommand replay,
    RepairModelsAfterSyncCommand repair,
    FreeRollCommand freeRoll,
    UiButtonsInteractivityChain buttons,
    RestoreHighlightsAfterSyncCommand highlight,
    CheckIfGameStartedCommand callBack,
    UpdateDuelChestCurrentInfoCommand updateChests)
    : CommandChain(sync, new OnSuccessRunner(GameChains.InOrder(replay, repair, freeRoll, buttons, highlight, callBack, updateChests)));

/// <summary>Finds out anew what the player can do.</summary>
public sealed class UiButtonsInteractivityChain(
    CollectInteractivityChain collect,
    UndobrixInteractivityChain undobrix,
    AdditionalRollInteractivityChain additionalRoll,
    DoubleInteractivityChain doublePoints)
    : CommandChain(collect, new UnconditionalRunner(GameChains.InOrder(undobrix, additionalRoll, doublePoints)));

public sealed class CollectInteractivityChain(CheckIfCanCollectCommand check, CollectButtonStateSetter setter) : CommandChain(check, setter);

public sealed class UndobrixInteractivityChain(CheckIfCanUndobrixCommand check, IGameModel model, IGameRoomData room)
    : CommandChain(check, new ActionRunner(
        () => model.IsUnDobrixInteractive = PowerDiceButtonState.Interactive,
        () => model.IsUnDobrixInteractive = PowerDiceStateResolver.ResolveIfFailure(room, model)));

public sealed class AdditionalRollInteractivityChain(CheckIfCanDoAdditionalRollCommand check, IGameModel model, IGameRoomData room)
    : CommandChain(check, new ActionRunner(
        () => model.IsAdditionalRollInteractive = PowerDiceButtonState.Interactive,
        () => model.IsAdditionalRollInteractive = PowerDiceStateResolver.ResolveIfFailure(room, model, spent => spent.AdditionalRoll)));

public sealed class DoubleInteractivityChain(CheckIfCanDoubleCommand check, IGameModel model, IGameRoomData room)
    : CommandChain(check, new ActionRunner(
        () => model.IsDoublePointsInteractive = PowerDiceButtonState.Interactive,
        () => model.IsDoublePointsInteractive = PowerDiceStateResolver.ResolveIfFailure(room, model, spent => spent.DoublePoints)));
