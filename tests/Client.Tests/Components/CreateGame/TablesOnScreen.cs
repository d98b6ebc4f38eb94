/*
 * Plays the server's part for tests that need tables to choose from. HearsOfTables sends the setup
 * event with the risk tables, the duels and what goes with them; SeesTables opens the selection
 * scene for a player of a given level. The event has to be heard first for the scene to have
 * tables to show.
 */
using Protocol;
using Protocol.Messages;

namespace Client.Tests.Components.CreateGame;

/// <summary>What a server tells of its tables, for clients that have none.</summary>
internal static class TablesOnScreen
{
    /// <summary>
    /// The place in this list gives the rest: the fourth duel has level 8, Id 4 and a bet of 400.
    /// It must stay above _duels, as static fields are initialized in the order they are written.
    /// </summary>
    private static readonly int[] _levels = [1, 3, 5, 8, 12, 17, 40, 60];

    private static readonly string _duels = string.Join(',', _levels.Select((level, i) =>
        $$"""{"Id": {{i + 1}}, "Name": "select_game/duel_{{i + 1}}", "Level": {{level}}, "Bet": {{100 * (i + 1)}}, "Chests": [{"Points": 1}, {"Points": 5000, "Chest": "silver"}], "DeltaStarsLose": -1}"""));

    private static readonly string _risks = string.Join(',', Enumerable.Range(1, 5).Select(i =>
        $$"""{"Id": {{i}}, "Name": "select_game/risk_{{i}}", "Level": {{i}}, "Bet": {{100 * i}}}"""));

    public static void HearsOfTables(this WholeClient client, string? duels = null)
    {
        var content = new Table
        {
            { 0, $$"""{"Tables": [{{_risks}}], "Multipliers": [{"Coef": 1.5, "ScoreWithPowerDice": 4200, "ScoreWithoutPowerDice": 2300}, {"Coef": 2}, {"Coef": 8}, {"Coef": 30, "Extra": true}]}""" },
            { 1, duels ?? $$"""{"Rate": 0.95, "Tables": [{"Id": 0, "Name": "select_game/practice"}, {{_duels}}]}""" },
            { 3, "http://nowhere/assets" },
            { 4, """{"Rewards": []}""" },
            { 6, new[] { """{"Name": "pebble", "Id": 0, "TotalStars": 10, "StarsOnWin": 1}""" } },
            { 7, Array.Empty<string>() },
        };
        client.Hears(new ServerEvent(NetworkCodes.Master.RiskAndDuelSetup, content));
    }

    /// <summary>For a player of this level with more chips than any table takes.</summary>
    public static void SeesTables(this WholeClient client, int level)
    {
        // The scenes go first and the player is changed while none is up, so the selection opens
        // with the new level. 5000 chips are well above the highest bet, 800.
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
