using Components.Profile;
using GameLogic;

namespace Play;

public sealed class PracticeTests
{
    [Fact]
    public void At_the_practice_table_nothing_is_at_stake_and_everything_says_so()
    {
        using var world = new World();
        var player = world.Player("one").Enters();
        player.ChoosesDuel(bet: 0);
        player.Sees("no bet, no prize");
        player.BeginsDuel();
        player.Sees("Practice table");
        Assert.False(player.IsSeen("Game/Prize"));

        player.Taps("Game/Leave");
        player.Sees("You lose nothing");
        player.Taps("System_Message/Green");
        player.Leaves("System_Message");

        player.PlaysToTheEnd();
        player.Sees("A fine warm-up!", atMost: 20);
        Assert.False(player.IsSeen($"{SceneNames.GameOver_DuelGame}/League"));
    }

    /// <summary>Nobody has to be told of it: nothing was at stake.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_practice_duel_that_its_server_has_lost_does_not_count(bool isGoneForLong)
    {
        using var world = new World();
        var player = world.Player("one").Enters();
        player.ChoosesDuel(bet: 0);
        player.BeginsDuel();
        player.Passes(1);
        Assert.Equal(1, player.Get<IPlayerStatisticsData>().CountDuels());
        world.RestartsServer();
        world.IsDown = isGoneForLong;
        player.Sees("came to an end", atMost: 80);
        world.IsDown = false;
        player.Presses(Key.Escape);
        player.Waits(SceneNames.Lobby_Main, atMost: 20);
        player.Passes(3);
        Assert.Equal(0, player.Get<IPlayerStatisticsData>().CountDuels());
    }

    [Fact]
    public void Who_picks_by_keys_sees_which_key_means_which_die()
    {
        using var world = new World();
        var player = world.Player("one").Enters(SceneNames.Game);
        var model = player.Get<GameModel>(SceneNames.Game);
        while (!(model is { State: GameModelState.Pick, IsRolling: false } && model.IsLocalPlayerActive()))
        {
            Assert.False(player.IsSeen("Game/Die0/Key"));
            player.PlaysDuel(model);
        }
        player.Presses(Key.D1 + model.Dice.Index().First(die => die.Item.IsFramed).Index);
        Assert.All(Enumerable.Range(0, model.Dice.Count), index => Assert.Equal($"{index + 1}", player.Reads($"Game/Die{index}/Key/Number")));
    }
}
