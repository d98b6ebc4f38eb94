using Game.GameLogic.Game;
using GameLogic;
using GameUI;
using static Game.GameLogic.Game.GameOccurredEventsActionSource;

namespace Game.GameLogic.Commands.Client.ParallelGameChain;

/// <summary>Runs beside the match for as long as the table is shown, and starts what each moment of it calls for. It never waits for that.</summary>
public sealed class ParallelGameSequence(
    GameOccurredEventsActionSource eventsActionSource,
    IGameEventsReactionsView gameEventsReactionsView,
    ParallelAutoConfirmDobrixCommand autoConfirmDobrixCommand,
    GameScreen gameScreenView,
    GameModel model,
    Log log) : IActionCommandAsync
{
    public async Task Execute(CancellationToken token)
    {
        gameScreenView.DobrixButtonsPopup.SetShowButtons(false);
        // Whoever comes back to a lost or a free roll was told of it before anybody listened.
        if (model.State == GameModelState.Dobrix)
            React(new GameEvent(GameEventType.DobrixStart), token);
        else if (model.State == GameModelState.Client_FreeRoll)
            React(new GameEvent(GameEventType.BonusRollStart), token);
        while (!token.IsCancellationRequested)
        {
            try
            {
                await HandleSingleInput(token);
            }
            catch (OperationCanceledException)
            {
                return;
            }
            catch (Exception error)
            {
                // The next lost roll must still find its buttons.
                log.Error("A moment of the match could not be shown", error);
            }
        }
    }

    /// <summary>Waits for one event and starts what belongs to it. The source is armed again before the event's teller goes on.</summary>
    public async Task<bool> HandleSingleInput(CancellationToken token)
    {
        eventsActionSource.Initialize(token);
        try
        {
            React(await eventsActionSource.Task, token);
            return true;
        }
        finally
        {
            eventsActionSource.Dispose();
        }
    }

    private void React(GameEvent gameEvent, CancellationToken token)
    {
        switch (gameEvent.EventType)
        {
            case GameEventType.EndRound:
                gameEventsReactionsView.RunScoreAnimation(gameEvent.RoundScore, token).Detach();
                break;
            case GameEventType.RolledCombo:
                break;
            case GameEventType.DobrixStart:
                autoConfirmDobrixCommand.Execute(token).Detach();
                gameEventsReactionsView.RunDobrixAnimation(true, token).Detach();
                break;
            case GameEventType.DobrixEnd:
                autoConfirmDobrixCommand.ReinitializeToken();
                gameEventsReactionsView.RunDobrixAnimation(false, token).Detach();
                break;
            case GameEventType.BonusRollStart:
                gameEventsReactionsView.RunBonusRollAnimation(true, token).Detach();
                break;
            case GameEventType.BonusRollEnd:
                gameEventsReactionsView.RunBonusRollAnimation(false, token).Detach();
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(gameEvent), gameEvent.EventType, "Nobody knows how to show this.");
        }
    }
}
