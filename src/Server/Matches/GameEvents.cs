using Protocol;
using static Protocol.NetworkCodes.Game;

namespace Server.Matches;

/// <summary>What players are told during a match: tables whose key 0 says what they mean.</summary>
internal static class GameEvents
{
    private const int LastDeskRow = 5;

    public static Table Start(int starter, int timer) => new() { [0] = StartGameResponse, [2] = starter, [3] = timer };

    public static Table Roll(IReadOnlyList<int> roll, bool isLost) =>
        new() { [0] = RollResponse, [2] = string.Concat(roll), [3] = isLost };

    public static Table ValidatedTurn(int score, int rows) =>
        new() { [0] = ValidateTurnResponse, [2] = score, [4] = Math.Min(rows, LastDeskRow) };

    public static Table Pick(int actor, int index, int value, bool aside) => new()
    {
        [0] = ValidatePickResponse,
        [1] = actor,
        [2] = (byte)index,
        [3] = (byte)value,
        [4] = aside ? (byte)1 : (byte)0,
    };

    public static Table UsedPowerDie(string token) => new() { [0] = UsePowerDiceResponse, [2] = token };

    public static Table EndedRound(string token, int round, int score) =>
        new() { [0] = EndRoundResponse, [2] = token, [3] = round, [4] = score };

    public static Table AfterAction(int active, int timer, bool isNewRound) =>
        new() { [0] = NetworkCodes.Game.AfterAction, [1] = active, [2] = timer, [3] = isNewRound };

    public static Table LastReceivedId(int id) => new() { [0] = LastReceivedIdResponse, [1] = id };

    /// <param name="lastId">The id of the receiver's own last request.</param>
    public static Table Composed(int lastId, IEnumerable<Table> events) =>
        new() { [0] = ComposedResponse, [1] = lastId, [2] = events.ToArray() };
}
