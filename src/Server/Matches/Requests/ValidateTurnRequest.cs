using GameLogic;
using Protocol;
using Server.Matches.Play;

namespace Server.Matches.Requests;

/// <summary>Books a row: dice of the roll that all score.</summary>
internal sealed class ValidateTurnRequest(string digits) : IGameRequest
{
    public short Code => NetworkCodes.Game.ValidateTurnRequest;

    public RequestError Apply(Attempt attempt)
    {
        var turn = attempt.Turn;
        if (turn.State != TurnState.Pick)
            return RequestError.WrongState;
        int[] row = [.. digits.Select(digit => digit - '0').Order()];
        if (turn.Find(row) is not { } places || Scoring.Of(row) is not (var score and > 0))
            return RequestError.WrongDice;

        // The others must see the dice of the row before they are told its points.
        for (var i = 0; i < turn.Roll.Count; i++)
            attempt.Move(i, (places & 1 << i) != 0);

        attempt.Booked = (turn.Rows.Count, row.Length);
        var left = turn.Roll.Count - row.Length;
        attempt.Turn = turn with
        {
            State = TurnState.Booked,
            Roll = [],
            SetAside = 0,
            Rows = [.. turn.Rows, row],
            Points = turn.Points + score,
            DiceToRoll = left == 0 ? Turn.AllDice : left,
        };
        attempt.Events.Add(GameEvents.ValidatedTurn(score, attempt.Turn.Rows.Count));
        return RequestError.None;
    }
}
