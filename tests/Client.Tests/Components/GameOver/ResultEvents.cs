using Protocol;
using Protocol.Messages;
using League = Protocol.Settings.League;

namespace Client.Tests.Components.GameOver;

/// <summary>What the server tells at the end of a match.</summary>
internal static class ResultEvents
{
    /// <summary>Three small leagues, unless the test has its own.</summary>
    public static ServerEvent Leagues(params League[] leagues) => ServerEvent.Of(News.Settings with
    {
        Leagues = leagues.Length > 0 ? leagues : [News.League(0, 10), News.League(1, 20), News.League(2, 30)],
    });

    /// <summary>The player wins 20 chips and a star, unless the test changes something.</summary>
    /// <param name="changes">A null takes the value away.</param>
    public static ServerEvent Match(params (byte Key, object? Value)[] changes)
    {
        var result = new Table
        {
            { 0, 0 }, { 1, new[] { 120, 80 } }, { 2, 0 }, { 3, true }, { 4, 20 }, { 5, 15 }, { 7, 1 }, { 8, 1 }, { 9, 5 }, { 10, 0 },
        };
        foreach (var (key, value) in changes)
        {
            result.Remove(key);
            if (value != null)
                result.Add(key, value);
        }
        return Result(result);
    }

    /// <summary>The player is second of two.</summary>
    public static ServerEvent Tournament()
    {
        return Result(new Table { { 1, new[] { 700 } }, { 2, true }, { 3, 2 }, { 4, new[] { Line(1, 900, 30, false), Line(2, 700, 12, true) } } });

        static Table Line(int place, int score, int stars, bool isLocal) =>
            new() { ["rank"] = place, ["score"] = score, ["stars"] = stars, ["avatar"] = "", ["isLocal"] = isLocal };
    }

    public static ServerEvent Result(Table result) => new(NetworkCodes.Game.EventCode, new Table { { 0, NetworkCodes.Game.EndGameResponse }, { 1, result } });
}
