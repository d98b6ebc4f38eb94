using Client.Tests.Components.GameOver;

namespace Client.Tests.Components.Ranking;

public sealed class RankingPopupTests
{
    [Fact]
    public void The_highest_league_stands_on_top_and_closing_takes_the_popup_away()
    {
        using var table = new ResultTable(SceneNames.GameOver_DuelGame);
        var (client, scenes) = (table.Client, table.Client.Game.Scenes);
        for (var i = 0; i < 2; i++)
        {
            client.Run(() => client.Director.LoadAndActivate(SceneNames.RankingPopup));
            client.Passes(1);
            var rows = scenes.Root(SceneNames.RankingPopup)!.Find("Content")!.Children;
            Assert.Equal(["League2", "League1", "League0"], rows.Select(row => row.Name));
            Assert.Equal([true, true, false], rows.Select(row => row.Find("Arrow") != null));

            client.Game.Input.KeyDown(Key.Escape);
            client.Game.Input.KeyDown(Key.Escape);
            client.Passes(1);
            Assert.False(scenes.IsLoaded(SceneNames.RankingPopup));
        }
    }
}
