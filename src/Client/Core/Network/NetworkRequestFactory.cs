using static Protocol.NetworkCodes;
using static Protocol.NetworkRequestBuilder;

namespace Core;

/// <summary>
/// Builds what the requests of a match contain, and numbers them. What is asked in the lobby is a record of its own, which
/// <see cref="ServerTalk"/> sends.
/// </summary>
public static class NetworkRequestFactory
{
    private static readonly PerGame<uint> _id = new(_ => 0);

    /// <summary>The shared content of all requests that say nothing. Nobody can add to it.</summary>
    public static Table Empty => Table.Empty;

    /// <summary>The number that the next game request gets.</summary>
    public static uint Id => _id.Value;

    public static uint GetNextId() => _id.Value++;

    public static void ResetIdCounter() => _id.Value = 1;

    public static Table GetSyncRequest() => Empty;

    // What follows is sent in a match, as event 10. One request carries several steps, which the server takes in their
    // order. The row is the dice set aside, as their values in a row: "155"; without one there is nothing to validate.

    public static Table WrapComposition(Table composition) => ByteKeyed(NetworkCodes.Game.ComposedRequest, composition);

    public static Table GetRollCompositionRequest(int id, string? currentRow) => Compose(id, ValidateTurn(currentRow), Roll);
    public static Table GetRollWithoutValidationRequest(int id) => Compose(id, Roll);

    public static Table GetCollectCompositionRequest(int id, string? currentRow) =>
        Compose(id, ValidateTurn(currentRow), EndRound(ActionToken.Collect));

    public static Table GetCollectAfterUnDobrixCompositionRequest(int id) => Compose(id, EndRound(ActionToken.Collect));
    public static Table GetDobrixCompositionRequest(int id) => Compose(id, EndRound(ActionToken.Dobrix));
    public static Table GetUnDobrixCompositionRequest(int id) => Compose(id, UsePowerDice(ActionToken.UnDobrix));

    public static Table GetAdditionalRollCompositionRequest(int id, string? currentRow) =>
        Compose(id, ValidateTurn(currentRow), UsePowerDice(ActionToken.AdditionalRoll), Roll);

    public static Table GetAdditionalRollWithoutValidationRequest(int id) => Compose(id, UsePowerDice(ActionToken.AdditionalRoll), Roll);

    public static Table GetX2CompositionRequest(int id, string? currentRow) =>
        Compose(id, ValidateTurn(currentRow), UsePowerDice(ActionToken.X2), EndRound(ActionToken.X2));

    public static Table GetX2WithoutValidationRequest(int id) => Compose(id, UsePowerDice(ActionToken.X2), EndRound(ActionToken.X2));

    /// <param name="index">Of the die in the roll.</param>
    /// <param name="isPicked">False puts it back.</param>
    public static Table GetValidatePickComposition(int id, int index, int value, bool isPicked) =>
        Compose(id, (NetworkCodes.Game.ValidatePickRequest, ByteKeyed((byte)index, (byte)value, (byte)(isPicked ? 1 : 0))));

    // Nobody sends what follows: these requests are records by now, or are built where they are sent.

    /// <summary>The parameters of a custom operation.</summary>
    public static Table GetOpCustomContent(short code, Table content) => new()
    {
        { ParameterCodes.RequestCode, code },
        { ParameterCodes.Content, content },
    };

    public static Table GetEmptyOpCustomContent(short code) => GetOpCustomContent(code, Empty);

    public static Table GetClaimCommandContent(int rewardMailType, int rewardType) =>
        GetOpCustomContent(Master.ClaimMailReward, ByteKeyed(rewardMailType, rewardType));

    public static Table GetTournamentLeaderboardCommandContent(string tournamentID) =>
        GetOpCustomContent(Master.TournamentLeaderboard, ByteKeyed(tournamentID));

    public static Table GetInviteFriendCommandContent(int friendId) =>
        GetOpCustomContent(NetworkCodes.Game.InviteFriend, ByteKeyed<int[], int[]>([friendId], [1]));

    /// <summary>The content alone, for <see cref="Master.PurchaseFromShop"/>.</summary>
    public static Table PurchaseLot(string productId) => ByteKeyed(productId);

    public static Table GetChatMessageRequest(Table message) => ByteKeyed(message);

    private static (short, Table) Roll => (NetworkCodes.Game.RollRequest, Empty);

    private static (short, Table) ValidateTurn(string? currentRow) =>
        (NetworkCodes.Game.ValidateTurnRequest, currentRow == null ? Empty : ByteKeyed(currentRow));

    private static (short, Table) UsePowerDice(string token) => (NetworkCodes.Game.UsePowerDiceRequest, ByteKeyed(token));

    private static (short, Table) EndRound(string token) => (NetworkCodes.Game.EndRoundRequest, ByteKeyed(token));

    private static Table Compose(int id, params (short Code, Table Content)[] steps) =>
        WrapComposition(ByteKeyed(id, steps.Select(step => step.Code).ToArray(), steps.Select(step => step.Content).ToArray()));
}
