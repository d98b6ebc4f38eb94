using Components.Lobby;

namespace Components.TutorialSuggestion;

/// <summary>Lets the table of the first lesson show who plays, before the lobby has ever been open. The lobby reads the same news itself.</summary>
public sealed class FillPlayerInfoCommand(IResponseCache responses, IPlayerGlobalData player) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (responses.GetMasterEventResponse(NetworkCodes.Master.Info) is not { IsSuccessful: true, Value: Table told })
            return ExecutionResult.Failure(FailureReason.Unspecified);
        try
        {
            var info = PlayerInfo.Read(told);
            (player.Username, player.AvatarUrl, player.AccType) = (info.Username, info.AvatarUrl, info.AccType);
            (player.ChipsBalance, player.PowerDiceBalance, player.MembershipTimeLeft) = (info.Chips, info.PowerDice, info.MembershipTimeLeft);
            (player.Level, player.ExpOnLevel, player.ExpToNextLevel) = info.Level;
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport(error);
        }
        return ExecutionResult.Success;
    }
}
