using Protocol;
using Server.Matches.Play;

namespace Server.Matches.Requests;

/// <summary>Uses a power die: cancels a lost roll, gives six fresh dice, or doubles the points.</summary>
internal sealed class UsePowerDiceRequest(string token) : IGameRequest
{
    public short Code => NetworkCodes.Game.UsePowerDiceRequest;

    public RequestError Apply(Attempt attempt)
    {
        var error = token switch
        {
            NetworkCodes.ActionToken.UnDobrix => Use(attempt, RoundMarks.UnDobrix, CancelLoss),
            NetworkCodes.ActionToken.AdditionalRoll => Use(attempt, RoundMarks.AdditionalRoll, TakeFreshDice),
            NetworkCodes.ActionToken.X2 => Use(attempt, RoundMarks.Double, DoublePoints),
            _ => RequestError.Malformed,
        };
        if (error == RequestError.None)
            attempt.Events.Add(GameEvents.UsedPowerDie(token));
        return error;
    }

    private static RequestError Use(Attempt attempt, RoundMarks die, Func<Attempt, RequestError> effect)
    {
        if (!attempt.PowerDiceAllowed)
            return RequestError.PowerDiceOff;
        if (attempt.HasUsed(die))
            return RequestError.PowerDieUsed;
        if (attempt.PowerDiceLeft <= 0)
            return RequestError.NoPowerDice;
        if (effect(attempt) is var error and not RequestError.None)
            return error;
        attempt.Turn = attempt.Turn with { Marks = attempt.Turn.Marks | die };
        attempt.PowerDiceSpent++;
        return RequestError.None;
    }

    // The next roll has as many dice as the lost one.
    private static RequestError CancelLoss(Attempt attempt)
    {
        if (attempt.Turn.State != TurnState.Dobrix)
            return RequestError.WrongState;
        attempt.Turn = attempt.Turn with { State = TurnState.UnDobrix, Roll = [] };
        return RequestError.None;
    }

    private static RequestError TakeFreshDice(Attempt attempt)
    {
        if (attempt.Turn.State is not (TurnState.Booked or TurnState.UnDobrix))
            return RequestError.WrongState;
        attempt.Turn = attempt.Turn with { State = TurnState.Booked, Rows = [], DiceToRoll = Turn.AllDice };
        return RequestError.None;
    }

    private static RequestError DoublePoints(Attempt attempt)
    {
        if (attempt.Turn.State is not (TurnState.Booked or TurnState.UnDobrix))
            return RequestError.WrongState;
        if (attempt.Turn.Points * 2 < attempt.Rules.BankFrom)
            return RequestError.TooFewPoints;
        attempt.Turn = attempt.Turn with { State = TurnState.Doubled, Points = attempt.Turn.Points * 2 };
        return RequestError.None;
    }
}
