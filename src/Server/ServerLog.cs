using Serilog;

namespace Server;

/// <summary>Every line the server writes. None of them holds a device id, a login or a signature.</summary>
public sealed class ServerLog(ILogger log)
{
    public void Started(int gamePort, int webPort) => log.Information("The server listens on ports {GamePort} (game) and {WebPort} (web).", gamePort, webPort);

    public void Ended() => log.Information("The server has ended.");

    public void Alone(TimeSpan after) => log.Information("Nobody has been here for {Seconds} s: the server ends.", after.TotalSeconds);

    public void StakesReturned(int count) => log.Information("{Count} stakes of unfinished matches went back to their players.", count);

    public void LoggedIn(int player, string address) => log.Information("Player {Player} logged in from {Address}.", player, address);

    public void LoginRefused(string address, string why) => log.Warning("A login from {Address} was refused: {Why}.", address, why);

    public void Left(int player, string why) => log.Information("Player {Player} is gone: {Why}", player, why);

    public void Dropped(string address, string why) => log.Warning("The connection from {Address} ended before a login: {Why}", address, why);

    public void Misused(int player, string what, string why) => log.Warning("{What} of player {Player} was refused: {Why}", what, player, why);

    public void NotOffered(int player, short code, string? name) =>
        log.Warning("Request {Code} of player {Player} was refused: {Why}.", code, player, name is null ? "it is unknown" : $"{name} is not offered yet");

    public void RoomRefused(int player, string why) => log.Information("Player {Player} got no room: {Why}", player, why);

    public void AccountDeleted(int player) => log.Information("Player {Player} has deleted the account.", player);

    public void Failed(Exception error) => log.Error(error, "Something went wrong; the server goes on.");
}
