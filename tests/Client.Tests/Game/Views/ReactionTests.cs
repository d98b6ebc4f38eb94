using Game.GameLogic.Game;
using GameLogic;
using GameUI;
using static Game.GameLogic.Game.GameOccurredEventsActionSource;

namespace Client.Tests.Game.Views;

/// <summary>The host beside the table: one thing at a time, and gone when it is over.</summary>
public sealed class ReactionTests : IDisposable
{
    private readonly TestTable _table = new(isSeen: true);

    public void Dispose() => _table.Dispose();

    private Puppet Figure(string name) => _table.Root.Find($"Reactions/{name}")!.Get<Puppet>()!;
    private string[] Seen => [.. new[] { "Score", "Dobrix", "BonusRoll" }.Where(name => Figure(name).Shown)];

    private void Happens(GameEventType type, int score = 0) =>
        _table.Run(() => _table.Get<GameOccurredEventsActionSource>().TrySetResult(new GameEvent(type, RoundScore: score)));

    [Theory]
    [InlineData(-500, null)]
    [InlineData(0, null)]
    [InlineData(300, "good")]
    [InlineData(1999, "great")]
    [InlineData(2000, "fantastic")]
    public void A_round_is_greeted_by_what_it_brought(int score, string? mood)
    {
        Happens(GameEventType.EndRound, score);
        _table.Passes(0.3);
        Assert.Equal(mood, Figure("Score").Shown ? Figure("Score").Skin : null);
        _table.Passes(4);
        Assert.Empty(Seen);
    }

    [Fact]
    public void Joy_over_a_bonus_roll_lasts_until_it_is_rolled_or_something_else_happens()
    {
        Happens(GameEventType.BonusRollStart);
        _table.Passes(20);
        Assert.Equal(("BonusRoll", "idle"), (Assert.Single(Seen), Figure("BonusRoll").Playing));
        Happens(GameEventType.BonusRollEnd);
        _table.Passes(2);
        Assert.Empty(Seen);

        Happens(GameEventType.BonusRollStart);
        _table.Passes(3);
        Happens(GameEventType.EndRound, score: 1000);
        _table.Passes(0.3);
        Assert.Equal("Score", Assert.Single(Seen));
        _table.Passes(20);
        Assert.Empty(Seen);
    }

    [Fact]
    public void Several_moments_of_one_change_all_arrive()
    {
        Happens(GameEventType.DobrixStart);
        _table.Passes(3);
        Assert.Equal("Dobrix", Assert.Single(Seen));
        _table.Run(() =>
        {
            var events = _table.Get<GameOccurredEventsActionSource>();
            events.TrySetResult(new GameEvent(GameEventType.DobrixEnd));
            events.TrySetResult(new GameEvent(GameEventType.BonusRollStart));
        });
        _table.Passes(2);
        Assert.Equal("BonusRoll", Assert.Single(Seen));
    }

    [Fact]
    public void Nobody_stands_there_from_the_last_match()
    {
        Happens(GameEventType.DobrixStart);
        _table.Passes(3);
        _table.Hides();
        _table.Passes(1);
        _table.Run(() => _table.Get<SceneTransitionController>().LoadAndActivate(SceneNames.Game));
        _table.Passes(1);
        Assert.Empty(Seen);
        Happens(GameEventType.EndRound, score: 1000);
        _table.Passes(0.3);
        Assert.Equal("Score", Assert.Single(Seen));
    }

    [Theory]
    [InlineData(GameModelState.Dobrix, "Dobrix")]
    [InlineData(GameModelState.Client_FreeRoll, "BonusRoll")]
    public void Whoever_comes_back_is_met_by_the_one_who_was_there(GameModelState state, string figure)
    {
        _table.Hides();
        _table.Passes(1);
        _table.Run(() => _table.Model.State = state);
        _table.Run(() => _table.Get<SceneTransitionController>().LoadAndActivate(SceneNames.Game));
        _table.Passes(3);
        Assert.Equal(figure, Assert.Single(Seen));
    }

    [Fact]
    public void Moods_of_one_tier_take_turns()
    {
        var tier = new ScoreInfo(500, "a", "b", "c");
        Assert.Equal(["b", "c", "a", "b"], Enumerable.Range(0, 4).Select(_ => tier.GetQueuedSkinName()));
    }
}
