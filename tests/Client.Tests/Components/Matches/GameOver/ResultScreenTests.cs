using Components.GameOver;
using Components.GameServices;
using Protocol;

namespace Client.Tests.Components.GameOver;

/// <summary>What the player can do when his result is shown.</summary>
public sealed class ResultScreenTests
{
    private const double Show = 6;

    [Theory]
    [InlineData(1, false, "Continue")]
    [InlineData(1, true, "Continue")]
    [InlineData(3, false, "Back NewGame Rematch")]
    [InlineData(3, true, "Back Rematch")]
    public void Level_and_opponent_decide_the_ways_on(int level, bool isFriend, string buttons)
    {
        using var table = new ResultTable(SceneNames.GameOver_DuelGame);
        table.Client.Run(() => (table.Get<IPlayerGlobalData>().Level, table.Get<ClientRoomInfo>().IsRoomForFriend) = (level, isFriend));

        table.Ends();
        table.Client.Passes(1);
        Assert.DoesNotContain(buttons.Split(' '), table.CanPress);
        table.Client.Passes(Show);

        Assert.Equal(buttons, string.Join(' ', new[] { "Back", "Continue", "NewGame", "Rematch" }.Where(table.CanPress)));
    }

    [Theory]
    [InlineData(SceneNames.GameOver_RiskGame, ExecutionContext.RiskCreation, SceneNames.Game)]
    [InlineData(SceneNames.GameOver_DuelGame, ExecutionContext.DuelCreation, SceneNames.FindOpponent)]
    public void Another_match_begins_where_the_table_was_chosen(string scene, ExecutionContext creation, string next)
    {
        using var table = new ResultTable(scene);
        var asked = Plays(table, () => table.Client.Fire(new JoinedRoomSignal()));

        Assert.Equal([creation], asked);
        Assert.True(table.Client.IsSeen(next));
        Assert.False(table.Client.IsSeen(SceneNames.Reconnect));
    }

    [Fact]
    public void Who_cannot_pay_for_another_match_is_told_and_keeps_his_result()
    {
        using var table = new ResultTable(SceneNames.GameOver_RiskGame);
        var asked = Plays(table, () => table.Client.Fire(SystemMessageConfigurationSignal.InstantBuyChips));

        Assert.Single(asked);
        Assert.Equal([SystemMessageConfigurationSignal.Type.InstantBuyChips], table.Told);
        Assert.False(table.Client.IsSeen(SceneNames.Reconnect));
        Assert.Equal([ExecutionContext.RiskGameOver], table.Client.Contexts.ActiveContexts);
        Assert.True(table.CanPress("NewGame"));
    }

    [Fact]
    public void A_finished_tournament_is_told_and_leads_home()
    {
        using var table = new ResultTable(SceneNames.GameOver_Tournament);
        table.Client.Fire(new CreateRoomFailedSignal(1, NetworkCodes.CustomErrors.GAME_NOT_STARTED));
        Assert.Contains(SystemMessageConfigurationSignal.Type.TournamentHasEnded, table.Told);

        table.Client.Fire(new LeaveGameOverScreenSignal());
        // Without a server nobody tells how the player stands; he isn't kept for that.
        table.Client.Passes(11);
        Assert.True(table.Client.IsSeen(SceneNames.Lobby_Main));
    }

    [Theory]
    [InlineData(SceneNames.GameOver_DuelGame, "Winner!", "Sieg!")]
    [InlineData(SceneNames.GameOver_RiskGame, "Winner!", "Sieg!")]
    [InlineData(SceneNames.GameOver_Tournament, "New best score!", "Neuer Rekord!")]
    public void A_result_like_the_last_one_is_told_in_the_language_that_was_chosen_since(string scene, string before, string after)
    {
        using var table = new ResultTable(scene);
        var words = () => table.Client.Game.Scenes.Root(scene)!.Below<Label>().Select(label => label.Text);
        table.Ends(scene == SceneNames.GameOver_Tournament ? ResultEvents.Tournament : ResultEvents.Match(ResultEvents.Won));
        Assert.Contains(before, words());

        table.Client.Run(() => table.Client.Get<LanguageSetter>().SetLanguageString(Language.German));
        table.Shows();
        Assert.Contains(after, words());
    }

    [Theory]
    [InlineData(true, null, "5250 each: whoever got there first wins")]
    [InlineData(false, null, "5250 each: whoever got there first wins")]
    [InlineData(true, true, "has left")]
    public void Of_two_with_the_same_total_both_read_why_one_has_won(bool isWon, bool? hasOpponentLeft, string reason)
    {
        using var table = new ResultTable(SceneNames.GameOver_DuelGame);
        table.Ends(ResultEvents.Won with { Scores = [5250, 5250], IsWon = isWon, HasOpponentLeft = hasOpponentLeft });
        table.Client.Passes(Show);
        var below = table.Client.Game.Scenes.Root(SceneNames.GameOver_DuelGame)!.Below<Label>()
            .Where(label => label.Node.ActiveInTree && label.Alpha > 0 && label.Node.Name.EndsWith("Score", StringComparison.Ordinal)).Select(label => label.Text);
        Assert.Equal([reason], below);
    }

    [Fact]
    public void Standings_are_shown_line_by_line()
    {
        using var table = new ResultTable(SceneNames.GameOver_Tournament);
        table.Ends(ResultEvents.Tournament);

        Assert.Equal([(1, 900, false, 2, -1), (2, 700, true, 1, 18)], table.Get<TournamentResults>().Rankings
            .Select(line => (line.CurrentPosition, line.HighScore, line.IsLocalPlayer, line.LeagueId, line.Rank)));
        Assert.Equal([true, true, false, false, false], table.Get<TournamentResultView>().Rankings.Views.Select(row => row.Node.Active));
    }

    /// <summary>The player presses for another match, twice; the table's own screen answers.</summary>
    /// <returns>The kinds of match that were asked for.</returns>
    private static List<ExecutionContext> Plays(ResultTable table, Action answer)
    {
        var (client, asked) = (table.Client, new List<ExecutionContext>());
        client.Run(() => client.Get<Signals>().On<BottomBarPlaySignal>(_ =>
        {
            asked.AddRange(client.Contexts.ActiveContexts.Where(context => context is ExecutionContext.DuelCreation or ExecutionContext.RiskCreation));
            answer();
        }));
        table.Ends();
        client.Passes(Show);
        client.Run(() =>
        {
            for (var i = 0; i < 2; i++)
                table.Get<Signals>().Fire(new PlayAgainSignal());
        });
        client.Passes(0.1);
        client.Fire(new TargetStateReachedSignal());
        client.Passes(1);
        return asked;
    }
}
