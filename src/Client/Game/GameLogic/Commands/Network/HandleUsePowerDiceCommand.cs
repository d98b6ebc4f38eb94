using static Protocol.NetworkCodes;

namespace GameLogic.Commands;

/// <summary>A power die takes effect.</summary>
public sealed class HandleUsePowerDiceCommand(IResponseCache responses, BoostersUsageCounter boosters)
    : HandleGameEventCommand(responses, NetworkCodes.Game.UsePowerDiceResponse, "UsePowerDice")
{
    protected override void Handle(Table content)
    {
        var token = content.Get<string>(2);
        var round = CurrentRound;
        var spent = gameModel.GetActivePlayer().PowerDiceInfo;
        gameModel.EndingAction = EndingAction.None;
        switch (token)
        {
            case ActionToken.AdditionalRoll:
                gameModel.Desk.Clear();
                round.AdditionalRoll = true;
                spent.AdditionalRoll++;
                break;
            case ActionToken.UnDobrix:
                gameModel.CurrentRoll.Clear();
                gameModel.State = GameModelState.UnDobrix;
                round.UnDobrix = true;
                spent.Undobrix++;
                break;
            case ActionToken.X2:
                round.Score *= 2;
                round.DoublePoints = true;
                spent.DoublePoints++;
                break;
        }
        if (gameModel.IsLocalPlayerActive())
            boosters.TotalPowerDiceSpent++;
    }

    /// <summary>As after a refusal, the server is then asked how the match stands.</summary>
    protected override ExecutionResult HandleUnreadable(Exception error)
    {
        base.HandleUnreadable(error);
        return Fail();
    }
}
