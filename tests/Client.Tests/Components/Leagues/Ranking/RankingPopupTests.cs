using Client.Tests.Components.GameOver;
using Protocol;
using Protocol.Lobby;
using Protocol.Messages;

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

    [Fact]
    public void The_best_players_who_come_after_the_popup_was_closed_concern_nobody()
    {
        using var table = new ResultTable(SceneNames.GameOver_DuelGame);
        var client = table.Client;
        client.Run(() => client.Director.LoadAndActivate(SceneNames.TopRanksPopup));
        client.Passes(1);
        client.Game.Input.KeyDown(Key.Escape);
        client.Passes(1);
        Assert.False(client.Game.Scenes.IsLoaded(SceneNames.TopRanksPopup));
        client.Run(() => client.Get<ServerResponseCache>().AnswerReceived(OperationResponse.To(
            NetworkCodes.Master.TopRankPlayersInfo, TableRecord.ToTable(new TopPlayers([new TopPlayer("Anna", "", 12, 1, false)])))));
        client.Passes(0.1);
    }
}
