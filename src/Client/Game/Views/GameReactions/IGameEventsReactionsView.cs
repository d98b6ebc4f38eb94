using Game.GameLogic.Game;

namespace GameUI;

/// <summary>The host beside the table, who lives through the match with the player. None of these ever fails.</summary>
public interface IGameEventsReactionsView
{
    /// <param name="score">Of the round that ends.</param>
    Task RunScoreAnimation(int score, CancellationToken token);
    Task RunRollAnimation(Combination combo, CancellationToken token);
    Task RunDobrixAnimation(bool show, CancellationToken token);
    Task RunBonusRollAnimation(bool show, CancellationToken token);
}
