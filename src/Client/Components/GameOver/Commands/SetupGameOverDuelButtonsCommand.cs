namespace Components.GameOver;

/// <summary>After his first matches a player is only led on; later he chooses how. A friend's place is taken by nobody else.</summary>
public sealed class SetupGameOverDuelButtonsCommand(GameOverButtons buttons, IGameResults results, IPlayerGlobalData player) : IActionCommand
{
    private const int ChoosesFromLevel = 2;

    public void Execute()
    {
        var chooses = player.Level >= ChoosesFromLevel;
        buttons.Offer(newGame: chooses && !results.IsGameVsFriend, rematch: chooses, goOn: !chooses);
    }
}
