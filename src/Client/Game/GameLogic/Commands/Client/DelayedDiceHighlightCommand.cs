using Game.GameLogic.Game;
using static Game.GameLogic.Game.GameOccurredEventsActionSource;

namespace GameLogic.Commands;

/// <summary>Frames the best pick of a new roll, once the player has had a moment to find it himself.</summary>
public sealed class DelayedDiceHighlightCommand(GenActions actions, GameOccurredEventsActionSource events, Clock clock) : GameCommand
{
    private const double Delay = 1;

    private IDisposable? _framing;

    public override ExecutionResult Execute()
    {
        gameModel.FrameDice([]);
        _framing?.Dispose();
        if (gameModel.IsLocalPlayerActive())
        {
            _framing = clock.After(Delay, () => gameModel.FrameBestPick(actions));
            events.TrySetResult(new GameEvent(GameEventType.RolledCombo, RollCombinationsDetector.DetectCombo(gameModel.CurrentRoll)));
        }
        return ExecutionResult.Success;
    }
}
