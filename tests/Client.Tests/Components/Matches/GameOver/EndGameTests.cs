using Components.Analytics;
using Components.GameOver;
using Protocol;
using Server.Tests;

namespace Client.Tests.Components.GameOver;

/// <summary>What the server says at the end of a match, and what is shown of it.</summary>
public sealed class EndGameTests
{
    [Theory]
    [InlineData(1, new[] { 120, 80 }, 120, 80)]
    [InlineData(2, new[] { 120, 80 }, 80, 120)]
    [InlineData(1, new[] { 300 }, 300, 0)]
    public void The_seat_says_whose_score_is_whose(int seat, int[] scores, int own, int others)
    {
        using var table = new ResultTable(SceneNames.GameOver_DuelGame);

        table.Ends(ResultEvents.Won with { Scores = scores, Seat = seat });

        var results = table.Get<IGameResults>();
        Assert.Equal((own, others, true), (results.MyScore, results.OpponentScore, results.IsAnimating));
    }

    [Fact]
    public void Only_what_was_won_is_shown_as_a_reward()
    {
        using var table = new ResultTable(SceneNames.GameOver_DuelGame);
        table.Ends(ResultEvents.Won with { Chest = "golden", SeasonPoints = 22 });
        Assert.Equal(["Chips 20", "Xp 15", "Fp 22", "Chest 1"], Rewards());

        table.Ends(ResultEvents.Won with { Chips = -50, Chest = "" });
        Assert.Equal(["Xp 15"], Rewards());

        string[] Rewards() => [.. table.Get<IGameResults>().Rewards.Select(reward => $"{reward.RewardType} {reward.Value}")];
    }

    /// <summary>Leagues of 10, 20 and 30 stars.</summary>
    /// <param name="max">The highest league reached before in the season.</param>
    [Theory]
    [InlineData(1, 5, 0, StarsChangeType.StarsUp, 0, 4, 0, 5)]
    [InlineData(0, 5, 0, StarsChangeType.StarsDown, 0, 5, 0, 5)]
    [InlineData(-1, 4, 0, StarsChangeType.StarsDown, 0, 5, 0, 4)]
    [InlineData(1, 10, 0, StarsChangeType.LevelUp, 0, 9, 1, 0)]
    [InlineData(1, 10, 1, StarsChangeType.StarsUp, 1, 0, 1, 0)]
    [InlineData(-1, 9, 1, StarsChangeType.StarsDown, 0, 10, 0, 9)]
    [InlineData(-1, 29, 2, StarsChangeType.StarsDown, 1, 20, 1, 19)]
    [InlineData(1, 30, 1, StarsChangeType.Legend, 1, 19, 2, 0)]
    [InlineData(1, 40, 2, StarsChangeType.StarsEmpty, 2, 9, 2, 10)]
    public void Stars_move_within_a_league_or_into_another(
        int change, int stars, int max, StarsChangeType type, int fromLeague, int fromStars, int toLeague, int toStars)
    {
        using var table = new ResultTable(SceneNames.GameOver_DuelGame);
        var ladder = table.Get<LadderSystem>();
        ladder.TryUpdateMaxLeague(max);

        table.Ends(ResultEvents.Won with { StarsChange = change, Stars = stars });

        var league = table.Get<LeagueResults>();
        Assert.Equal((type, fromLeague, fromStars, toLeague, toStars),
            (league.StarsChangeType.Value, league.CurrentLeague.Value, league.StarsInitial.Value, league.NextLeague.Value, league.StarsFinal.Value));
        Assert.Equal(Math.Max(max, toLeague), ladder.MaxLeagueIndexReceived);
    }

    [Fact]
    public void A_match_is_reported_once_however_often_its_result_is_shown()
    {
        using var table = new ResultTable(SceneNames.GameOver_DuelGame);
        table.Ends();
        table.Shows();

        var reports = OpenFile.Read(Path.Combine(table.Client.Game.Profile.Folder, "analytics.txt"));
        Assert.Single(reports.Split(AnalyticsConsts.DuelComplete)[1..]);
    }

    [Theory]
    [InlineData(SceneNames.GameOver_DuelGame, 3, null)]
    [InlineData(SceneNames.GameOver_DuelGame, 4, "many")]
    [InlineData(SceneNames.GameOver_DuelGame, 1, new int[0])]
    [InlineData(SceneNames.GameOver_RiskGame, 9, null)]
    [InlineData(SceneNames.GameOver_Tournament, 3, "second")]
    public void A_result_that_cannot_be_read_is_told_and_holds_nobody(string scene, byte key, object? value)
    {
        using var table = new ResultTable(scene);
        var told = scene == SceneNames.GameOver_Tournament ? ResultEvents.Tournament : ResultEvents.Match(ResultEvents.Won);
        var outcome = told.Content.Get<Table>(1);
        outcome.Remove(key);
        if (value != null)
            outcome.Add(key, value);
        table.Ends(told);
        Assert.Contains("Couldn't parse", Assert.Single(table.Client.TakeErrors()));

        Assert.Equal([SystemMessageConfigurationSignal.Type.Warning], table.Told);
        table.Client.Passes(1.5);
        Assert.True(table.CanPress("Back") || table.CanPress("Continue"));
    }
}
