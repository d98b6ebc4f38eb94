using Microsoft.Extensions.Logging;
using Server.Accounts;

namespace Server;

/// <summary>Every line the server writes. None of them holds a device id, a login or a signature.</summary>
internal sealed partial class ServerLog(ILogger logger)
{
    [LoggerMessage(LogLevel.Information, "The server listens on the ports {GamePort} for the game and {WebPort} for the web.")]
    public partial void Started(int gamePort, int webPort);

    [LoggerMessage(LogLevel.Error, "The server could not start: {Why}")]
    public partial void NotStarted(string why);

    [LoggerMessage(LogLevel.Information, "The server has ended.")]
    public partial void Ended();

    [LoggerMessage(LogLevel.Information, "{Count} stakes of unfinished matches went back to their players.")]
    public partial void StakesReturned(int count);

    [LoggerMessage(LogLevel.Warning, "The accounts were damaged and are put aside. Players have lost: {Loss}.")]
    public partial void AccountsDamaged(Loss loss);

    [LoggerMessage(LogLevel.Warning, "The account of player {Player} was damaged. He has lost: {Loss}.")]
    public partial void AccountDamaged(int player, Loss loss);

    [LoggerMessage(LogLevel.Warning, "A new copy of the accounts can't be read; the last good one is kept.")]
    public partial void CopyUseless();

    [LoggerMessage(LogLevel.Information, "Player {Player} logged in from {Address}.")]
    public partial void LoggedIn(int player, string address);

    [LoggerMessage(LogLevel.Information, "Player {Player} is gone: {Why}")]
    public partial void Left(int player, string why);

    [LoggerMessage(LogLevel.Warning, "The connection from {Address} ended without a login: {Why}")]
    public partial void Dropped(string address, string why);

    [LoggerMessage(LogLevel.Warning, "{What} of player {Player} was refused: {Why}")]
    public partial void Misused(int player, string what, string why);

    [LoggerMessage(LogLevel.Warning, "Request {Code} of player {Player} was refused: {Name} is not offered.")]
    public partial void NotOffered(int player, short code, string name);

    [LoggerMessage(LogLevel.Information, "Player {Player} got no room: {Why}")]
    public partial void RoomRefused(int player, string why);

    [LoggerMessage(LogLevel.Information, "Player {Player} has deleted the account.")]
    public partial void AccountDeleted(int player);

    [LoggerMessage(LogLevel.Warning, "A web request from {Address} was refused: {Why}")]
    public partial void WebRefused(string address, string why);

    [LoggerMessage(LogLevel.Error, "Something went wrong; the server goes on.")]
    public partial void Failed(Exception error);
}
