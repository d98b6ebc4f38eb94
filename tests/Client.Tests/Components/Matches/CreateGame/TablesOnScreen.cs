using Protocol.Messages;
using Protocol.Settings;

namespace Client.Tests.Components.CreateGame;

/// <summary>What a server tells of its tables, for clients that have none.</summary>
internal static class TablesOnScreen
{
    private static readonly int[] _levels = [1, 3, 5, 8, 12, 17, 40, 60];

    private static readonly DuelTable[] _duels =
    [
        News.Duel(0, 0, name: "select_game/practice"),
        .. _levels.Select((level, i) =>
            News.Duel(i + 1, 100 * (i + 1), level, $"select_game/duel_{i + 1}", new ChestTier(1, ""), new ChestTier(5000, "silver")) with { DeltaStarsLose = -1 }),
    ];

    private static readonly RiskTables _risks = new(
        1,
        0,
        [new(1.5f, 4200, 2300, false), new(2, 0, 0, false), new(8, 0, 0, false), new(30, 0, 0, true)],
        [.. Enumerable.Range(1, 5).Select(i => News.Risk(i, 100 * i, i, $"select_game/risk_{i}"))]);

    public static void HearsOfTables(this WholeClient client, params DuelTable[]? duels) => client.Hears(ServerEvent.Of(News.Settings with
    {
        Risk = _risks,
        Duel = new DuelTables(0.95f, duels is { Length: 0 } ? _duels : duels ?? []),
        Leagues = [News.League(0) with { Name = "pebble" }],
    }));

    /// <summary>For a player of this level with more chips than any table takes.</summary>
    public static void SeesTables(this WholeClient client, int level)
    {
        client.Run(client.Director.DeactivateAllActiveScenes);
        client.Passes(0.3);
        client.Run(() =>
        {
            var player = client.Get<IPlayerGlobalData>(SceneNames.Root);
            (player.Level, player.ChipsBalance) = (level, 5000);
            client.Director.SetActiveScenes(SceneNames.SelectGameScene);
        });
        client.Passes(1);
    }
}
