using Protocol;
using Server.Matches.Play;

namespace Server.Matches.Requests;

/// <summary>Sets one die aside or puts it back.</summary>
internal sealed class ValidatePickRequest(byte index, byte value, bool aside) : IGameRequest
{
    public short Code => NetworkCodes.Game.ValidatePickRequest;

    public RequestError Apply(Attempt attempt)
    {
        if (attempt.Turn.State != TurnState.Pick)
            return RequestError.WrongState;
        if (index >= attempt.Turn.Roll.Count || attempt.Turn.Roll[index] != value)
            return RequestError.WrongDice;
        attempt.Move(index, aside);
        return RequestError.None;
    }
}
