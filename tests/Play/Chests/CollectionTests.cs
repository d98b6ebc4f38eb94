using GameLogic;

namespace Play.Chests;

public sealed class CollectionTests : IDisposable
{
    /// <summary>With these dice there are parts of a cup in the first royal chest.</summary>
    private readonly World _world = new(seed: 7, options: options => options with { ComputerJoinsAfter = null });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_new_cup_is_looked_at_chosen_and_seen_by_both_players_at_the_next_table()
    {
        var player = _world.Player(account: account => account with { Collection = account.Collection.With(206, 80) }).Enters();
        var other = _world.Player("other").Enters();
        Assert.Equal("1", player.Reads("Lobby_Bars/Collection/Badge"));
        player.Taps("Lobby_Bars/Collection");
        player.Sees("Starry cup");
        player.Sees("New!");
        player.Taps("Collection/Content/Item[0]/Item1");
        player.Waits(SceneNames.Collection_Preview);
        player.Sees("80/80");
        player.Drags($"{SceneNames.Collection_Preview}/Turning", 200, 0);
        player.Taps($"{SceneNames.Collection_Preview}/Select");
        player.Sees("Selected");
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Collection_Preview);
        player.SeesNoMore("New!");
        Assert.False(player.IsSeen("Lobby_Bars/Collection/Badge"));

        player.Taps("Lobby_Bars/Home");
        player.ChoosesDuel();
        other.ChoosesDuel();
        player.Waits(SceneNames.Game, atMost: 60);
        other.Waits(SceneNames.Game);
        player.Passes(4);
        var (own, seen) = (player.Get<GameModel>(SceneNames.Game).LocalPlayer, other.Get<GameModel>(SceneNames.Game).Opponent);
        Assert.NotEqual(BuiltInCup(player), Cup(player, own));
        Assert.NotEqual(BuiltInCup(other), Cup(other, seen));
        Assert.Equal(BuiltInCup(player), Cup(player, player.Get<GameModel>(SceneNames.Game).Opponent));
    }

    [Fact]
    public void What_is_not_whole_cannot_be_chosen_and_what_everybody_has_is_chosen_at_once()
    {
        var player = _world.Player(account: account => account with { Collection = account.Collection.With(102, 20).With(104, 12) }).Enters();
        player.Taps("Lobby_Bars/Collection");
        player.Taps("Collection/Tab1");
        player.Sees("Driftwood dice");
        player.Taps("Collection/Content/Item[0]/Item1");
        player.Taps($"{SceneNames.Collection_Preview}/Select");
        player.Sees("Selected");
        player.Taps($"{SceneNames.Collection_Preview}/Back");
        player.Leaves(SceneNames.Collection_Preview);

        player.Taps("Collection/Content/Item[0]/Item0");
        player.Passes(1);
        Assert.False(player.IsSeen($"{SceneNames.Collection_Preview}/Ribbon"));
        Assert.False(player.CanTap("Collection/Content/Item[0]/Item0"));

        player.Taps("Collection/Content/Item[2]/Item0");
        player.Waits(SceneNames.Collection_Preview);
        player.Sees("12/60");
        Assert.False(player.CanTap($"{SceneNames.Collection_Preview}/Select"));
    }

    [Fact]
    public void Who_opens_the_collection_while_the_connection_is_lost_sees_it_with_the_next_one()
    {
        var player = _world.Player().Enters();
        _world.IsDown = true;
        _world.Breaks();
        player.Taps("Lobby_Bars/Collection");
        _world.IsDown = false;
        player.Sees("Leather cup", atMost: 20);
    }

    [Fact]
    public void What_a_chest_brings_that_opens_over_the_collection_is_counted_there()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Bars/Collection");
        player.Sees("00/60");
        player.Becomes(account => account with { GivenChests = ["royal"] });
        player.Waits(SceneNames.ChestOpening);
        player.LooksThroughChest();
        player.Leaves(SceneNames.ChestOpening);
        var found = player.Account.Collection.Parts.First(item => item.Key > 200).Value;
        player.Sees($"{found:00}/");
    }

    /// <summary>How the front of somebody's cup looks.</summary>
    private static Sprite? Cup(TestPlayer player, IPlayer owner) => player.Game.Run(() => owner.CupProvider.CupData.Foreground.Sprite);

    private static Sprite? BuiltInCup(TestPlayer player) => player.Game.Run(() => player.Get<GameUI.DefaultCupProvider>(SceneNames.Game).CupData.Foreground.Sprite);
}
