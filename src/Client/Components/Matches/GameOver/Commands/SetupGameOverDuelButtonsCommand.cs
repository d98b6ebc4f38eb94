namespace Components.GameOver;

/// <summary>After his first matches a player is only led on; later he chooses how. A friend's place is taken by nobody else, and nobody plays again with who has gone.</summary>
public sealed class SetupGameOverDuelButtonsCommand(GameOverButtons buttons, IGameResults results, IPlayerGlobalData player) : IActionCommand
{
    private const int ChoosesFromLevel = 2;

    public void Execute()
    {
        var chooses = player.Level >= ChoosesFromLevel;
        var (newGame, rematch) = (chooses && !results.IsGameVsFriend, chooses && !results.HasOpponentLeft);
        buttons.Offer(newGame, rematch, goOn: !newGame && !rematch);
    }
}
