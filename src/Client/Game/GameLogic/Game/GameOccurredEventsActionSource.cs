namespace Game.GameLogic.Game;

/// <summary>
/// Hands moments of the match to the sequence that shows them, one at a time. When <c>TrySetResult</c> returns, the
/// event has been taken up and the next one may follow; what happens while nobody listens is lost.
/// </summary>
public sealed class GameOccurredEventsActionSource : ScopedCompletionSource<GameOccurredEventsActionSource.GameEvent>
{
    public enum GameEventType
    {
        /// <summary>Of the local player.</summary>
        EndRound = 0,

        /// <summary>By the local player.</summary>
        RolledCombo = 1,
        DobrixStart = 2,
        DobrixEnd = 3,
        BonusRollStart = 4,
        BonusRollEnd = 5,
    }

    /// <param name="Combination">What was rolled.</param>
    /// <param name="RoundScore">What the round that ends has brought.</param>
    public readonly record struct GameEvent(GameEventType EventType, Combination Combination = default, int RoundScore = 0);
}
