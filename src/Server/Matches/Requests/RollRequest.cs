using Protocol;
using Server.Matches.Play;

namespace Server.Matches.Requests;

/// <summary>Rolls the dice that are left, or all of them.</summary>
internal sealed class RollRequest : IGameRequest
{
    public short Code => NetworkCodes.Game.RollRequest;

    public RequestError Apply(Attempt attempt)
    {
        if (attempt.Turn.State is not (TurnState.StartRound or TurnState.UnDobrix or TurnState.Booked))
            return RequestError.WrongState;
        attempt.Roll();
        return RequestError.None;
    }
}
