using Protocol;
using Server.Matches.Play;

namespace Server.Matches.Requests;

/// <summary>Ends the turn: banks its points, doubled or not, or accepts a lost roll.</summary>
internal sealed class EndRoundRequest(string token) : IGameRequest
{
    public short Code => NetworkCodes.Game.EndRoundRequest;

    public RequestError Apply(Attempt attempt)
    {
        var isInPlace = token switch
        {
            NetworkCodes.ActionToken.Collect => attempt.Turn.State is TurnState.Booked or TurnState.UnDobrix,
            NetworkCodes.ActionToken.Dobrix => attempt.Turn.State == TurnState.Dobrix,
            NetworkCodes.ActionToken.X2 => attempt.Turn.State == TurnState.Doubled,
            _ => false,
        };
        if (!isInPlace)
            return RequestError.WrongState;
        if (token == NetworkCodes.ActionToken.Collect && attempt.Turn.Points < attempt.Rules.BankFrom)
            return RequestError.TooFewPoints;
        attempt.End(token);
        return RequestError.None;
    }
}
