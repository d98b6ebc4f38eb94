namespace GameLogic.Commands;

/// <summary>Tells in a message who has won and what it brings, then leads home. It stands in for the result screens until they are there.</summary>
public sealed class ShowResultMessageCommand(
    IResponseCache responses,
    IGameModel gameModel,
    IGameRoomData room,
    IConnectionTasks connection,
    SceneTransitionController scenes,
    Signals signalBus) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.PostGame;

    public override ExecutionResult Execute()
    {
        var result = (responses.GetGameEventResponse(NetworkCodes.Game.EventCode, NetworkCodes.Game.EndGameResponse)?.Value as Table)?[(byte)1] as Table;
        var hasWon = result?[(byte)3] is true;
        var chips = result?[(byte)4] is int won ? won : 0;
        signalBus.Fire(new SystemMessageConfigurationSignal
        {
            SystemMessageType = SystemMessageConfigurationSignal.Type.Congratulations,
            IsIconActive = hasWon,
            TitleText = hasWon ? "winner" : "loser",
            MessageText = $"{Standing(result?[(byte)1] as int[] ?? [])}\n{ScriptLocalization.chips}: +{chips}",
            MessageTextFormatingDisabled = true,
            GreenButtonText = "sysmes/warn_gbtxt",
            IsGreenButtonActive = true,
            UseBlur = true,
            GreenButtonCallback = GoHome,
        });
        return ExecutionResult.Success;
    }

    private void GoHome()
    {
        connection.JoinLobby();
        scenes.MakeTransition(SceneNames.Lobby_Main, SceneNames.Game);
    }

    /// <summary>Every player with his score, the best one first.</summary>
    private string Standing(int[] scores) => string.Join('\n', scores
        .Select((score, seat) => (score, player: gameModel.GetPlayer(seat + 1)))
        .Take(room.IsSinglePlayer() ? 1 : scores.Length)
        .OrderByDescending(line => line.score)
        // Names are not texts of ours: they carry no tags.
        .Select(line => $"{line.player.Username?.Replace('<', ' ')}  {line.score}"));
}
