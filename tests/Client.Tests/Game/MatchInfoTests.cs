using Components.GameServices;
using GameLogic;
using GameUI;
using Protocol;

namespace Client.Tests.Game;

/// <summary>What a player reads around the desk.</summary>
public sealed class MatchInfoTests : IDisposable
{
    private readonly TestTable _table = new(scene: typeof(SeenTable));

    private GameInfoPanels Panels => _table.Get<GameInfoPanels>();

    public void Dispose() => _table.Dispose();

    [Fact]
    public void Every_pick_counts_before_it_is_banked()
    {
        _table.Rolls("155234");
        _table.Picks(0);
        Assert.Equal(("100", "100"), Scores(Panels.LocalPlayerScoreboard));
        _table.Picks(1);
        Assert.Equal(("150", "150"), Scores(Panels.LocalPlayerScoreboard));

        _table.Says(NetworkCodes.Game.ValidateTurnResponse, (2, 150), (4, 1));
        _table.Rolls("5234");
        _table.Picks(0);
        Assert.Equal(("200", "200"), Scores(Panels.LocalPlayerScoreboard));
        _table.EndsRound("collect", 350);
        Assert.Equal(("350", "350"), Scores(Panels.LocalPlayerScoreboard));
        Assert.Equal(("0", "0"), Scores(Panels.OpponentPlayerScoreboard));
    }

    [Fact]
    public void A_lost_round_is_a_word_and_a_penalty_a_number()
    {
        _table.EndsRound("dobrix", 0);
        _table.EndsRound("dobrix", 0);
        _table.EndsRound("dobrix", -500);

        Assert.Equal("<#FF8A7A> dobrix", Round(Panels.LocalPlayerScoreboard, 0).Outcome.Text);
        Assert.Equal("-500", Round(Panels.LocalPlayerScoreboard, 2).Outcome.Letters);
        Assert.Equal("-500", Scores(Panels.LocalPlayerScoreboard).Total);
    }

    [Fact]
    public void Only_the_round_being_played_stands_out_and_those_ahead_tell_nothing()
    {
        _table.EndsRound("X2", 800);
        _table.Passes(0.5);

        var rounds = Enumerable.Range(0, 3).Select(i => Round(Panels.LocalPlayerScoreboard, i)).ToArray();
        Assert.Equal([false, true, false], rounds.Select(round => round.IsCurrent));
        Assert.Equal([true, true, false], rounds.Select(round => round.Outcome.Shown));
        Assert.Equal([true, false, false], rounds.Select(round => round.DoublePoints));
        Assert.False(Round(Panels.OpponentPlayerScoreboard, 1).IsCurrent);
    }

    [Fact]
    public void The_scores_are_the_servers_after_its_picture_of_the_match_and_none_in_the_next_match()
    {
        _table.EndsRound("collect", 350);
        _table.Says(NetworkCodes.Sync.EventCode, [
            (0, 1), (1, 0), (2, 20), (3, new int[][] { [300, 0, 450], [1200, 0, 50] }), (4, new short[][] { [4, 8, 0], [0, 0, 0] }),
            (5, Array.Empty<byte>()), (6, Array.Empty<byte>()), (7, Array.Empty<byte[]>()), (9, (byte)GameModelState.StartRound),
        ]);
        Assert.Equal(("300", "750"), Scores(Panels.LocalPlayerScoreboard));
        Assert.Equal(("1200", "1250"), Scores(Panels.OpponentPlayerScoreboard));
        Assert.True(Round(Panels.LocalPlayerScoreboard, 0).AdditionalRoll);

        var old = _table.Board.Rounds[0];
        _table.Says(NetworkCodes.Game.StartGameResponse, (2, 1), (3, 30));
        Run(() => old.Score = 5000);
        Assert.Equal(("0", "0"), Scores(Panels.LocalPlayerScoreboard));
    }

    [Fact]
    public void The_clock_runs_at_the_panel_of_the_player_whose_turn_it_is()
    {
        Run(() => _table.Model.TurnTimer = 5);
        Assert.Equal(("05", ""), Clocks());
        _table.PassesTurn(to: 2);
        Assert.Equal(("", "30"), Clocks());
        _table.Passes(1.1);
        Assert.Equal(("", "29"), Clocks());
        Run(() => _table.Room.GameMode = GameMode.Risk);
        _table.PassesTurn(to: 1);
        Assert.Equal(("", ""), Clocks());

        // So does the one at the buttons, or the player would think that his own time runs.
        Run(() => _table.Room.GameMode = GameMode.Duel);
        Assert.Equal("Clock", Find("DuelClock").Parent!.Name);
        _table.PassesTurn(to: 2);
        Assert.Equal("OpponentsClock", Find("DuelClock").Parent!.Name);

        // In the next match he may sit where the one sat who played last, and begin.
        Run(() => _table.Model.LocalPlayerActorNumber = 2);
        _table.Says(NetworkCodes.Game.StartGameResponse, (2, 2), (3, 30));
        Assert.Equal(("30", ""), Clocks());
        Assert.Equal("Clock", Find("DuelClock").Parent!.Name);

        (string, string) Clocks() => (Clock("LocalPlayer"), Clock("Opponent"));
        string Clock(string player) => Find($"{player}/Clock") is { ActiveInTree: true } clock ? clock.Find("Seconds")!.Need<Label>().Letters : "";
    }

    [Fact]
    public void A_panel_says_who_is_there()
    {
        var opponent = _table.Client.Get<IntermediatePlayersInfo>().Opponent;
        Run(() => (opponent.Name, opponent.LeagueId, opponent.Rank, opponent.PowerDiceBalance, _table.Model.Opponent.IsConnected) = ("<size=90>Marmalade", 2, 3, 12, true));

        Assert.Equal("<size=90>Marmalade", Panels.OpponentPlayerProfile.Username.Letters);
        Assert.Equal("12", Panels.OpponentPlayerProfile.Balance.Letters);
        Assert.Equal((true, false), (Find("Opponent/Picture/Plate").ActiveInTree, Find("Opponent/Offline").ActiveInTree));
        Run(() => (opponent.Rank, _table.Model.Opponent.IsConnected) = (0, false));
        Assert.Equal((false, true), (Find("Opponent/Picture/Plate").ActiveInTree, Find("Opponent/Offline").ActiveInTree));
    }

    [Theory]
    [InlineData(GameMode.Risk, "Combinations Risk")]
    [InlineData(GameMode.Duel, "Opponent Scores Prize ChestProgress")]
    [InlineData(GameMode.Tournament, "Leaderboard Tournament")]
    public void Each_way_to_play_has_its_panels(GameMode mode, string shown)
    {
        Run(() => (_table.Room.GameMode, _table.Room.Bet) = (mode, 500));

        string[] all = ["Combinations", "Risk", "Opponent", "OpponentScores/Scores", "Stakes/Prize", "ChestProgress", "Leaderboard", "PlayerPanels/Tournament"];
        Assert.Equal(shown, string.Join(' ', all.Where(name => Find(name).ActiveInTree).Select(name => name.Split('/')[^1])));
    }

    [Fact]
    public void Without_a_stake_no_prize_is_shown_and_no_place_yet_is_a_dash()
    {
        Run(() => (_table.Room.GameMode, _table.Room.Bet, _table.Room.Prize, _table.Model.LocalPlayer.TournamentRank) = (GameMode.Duel, 500, 950, 4));
        Assert.Equal(("500", "950", "4"), Read());
        Assert.Equal((true, false), (Find("Between/Stakes").ActiveInTree, Find("Between/NoStakes").ActiveInTree));
        Run(() => (_table.Room.Bet, _table.Room.Prize, _table.Model.LocalPlayer.TournamentRank) = (0, 0, 0));
        Assert.Equal((false, true), (Find("Between/Stakes").ActiveInTree, Find("Between/NoStakes").ActiveInTree));
        Assert.Equal("-", Text("PlayerPanels/Tournament/Place/Number"));

        (string, string, string) Read() => (Text("Stakes/Bet/Number"), Text("Stakes/Prize/Number"), Text("PlayerPanels/Tournament/Place/Number"));
        string Text(string name) => Find(name).Need<Label>().Letters;
    }

    [Fact]
    public void The_best_three_of_a_tournament_wear_gold_silver_and_bronze()
    {
        var board = _table.Get<TournamentLeaderboard>();
        Run(() =>
        {
            _table.Room.GameMode = GameMode.Tournament;
            for (var place = 1; place <= 12; place++)
                board.ReactiveItems.Add(new TournamentLeaderboardItem(place, "", 9000 - place, IsLocal: place == 4));
        });

        var list = Panels.Leaderboard.Leaderboard;
        var rows = Enumerable.Range(0, 5).Select(i => ((LadderPlayerItemView)list.GetItemAt(i)!).CurrentSkin).ToArray();
        Assert.Equal(["Gold", "Silver", "Bronze", "Standard", "Standard"], rows.Select(skin => skin.Group.Node.Name));
        Assert.Equal(["8999", "8998", "8997", "8996", "8995"], rows.Select(skin => skin.Score.Letters));
        Assert.Equal([3], rows.Index().Where(row => row.Item.Group.Node.Find("Local")!.Active).Select(row => row.Index));
        Assert.Equal("Top 12", Panels.Leaderboard.Header.Letters);
    }

    private void Run(Action action) => _table.Client.Run(action);

    private Node Find(string name) => _table.Client.Game.Scenes.Root(SceneNames.Game)!.Find(name)!;

    private static TurnHistoryItemView Round(ScoreView view, int index) => (TurnHistoryItemView)view.TurnHistory.GetItemAt(index)!;

    /// <summary>The first round, and the total when it has come to rest.</summary>
    private (string Round, string Total) Scores(ScoreView view)
    {
        _table.Passes(1.5);
        return (Round(view, 0).Outcome.Letters, view.Node.Find("Total/Score")!.Need<Label>().Letters);
    }
}
