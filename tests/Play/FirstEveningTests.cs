using Components.Chest;
using Server.Accounts;

namespace Play;

/// <summary>What the host shows a new player after the lesson, or without it, and what the evening brings him.</summary>
public sealed class FirstEveningTests
{
    private const string Challenge = SceneNames.Event_ProgressRewards;
    private const string Result = SceneNames.GameOver_DuelGame;

    [Fact]
    public void The_first_duel_brings_a_chest_and_dice_and_three_more_bring_a_cup()
    {
        using var player = Newcomer();
        player.FollowsHostToFirstDuel();
        player.PlaysToTheEnd();
        player.Sees("Ready!");
        player.Taps($"{Result}/Continue");
        player.Sees("A chest for you");
        player.Taps(Host.Thing);
        player.Sees("It’s ready", atMost: 10);
        player.Taps(Host.Thing);
        LooksIntoChest(player);

        TakesPrize(player, "Driftwood dice");
        player.Sees("Duels left: 3");
        player.Taps($"{Challenge}/Play");
        for (var duel = 0; duel < 3; duel++)
        {
            player.Taps($"{SceneNames.SelectGameScene}/[Table] Duel : {Duels.Stake}/Play");
            player.BeginsDuel();
            player.PlaysToTheEnd();
            // The first presses hurry the show.
            while (player.IsSeen($"{Result}/Banner"))
            {
                player.Presses(Key.Escape);
                player.Passes(0.5);
            }
            if (duel < 2)
                player.Taps("Lobby_Main/Play");
        }
        TakesPrize(player, "Striped cup");
        player.Sees("Duels left: 5");
        var collection = player.World.Server.Accounts.Get(player.Get<IPlayerGlobalData>().PlayerId).Collection;
        Assert.Equal((102, 202), (collection.Dice, collection.Cup));
    }

    private static TestPlayer Newcomer()
    {
        var player = TestPlayer.StartAsNewcomer();
        player.Taps($"{SceneNames.TutorialSuggestion}/Skip");
        return player;
    }

    private static void LooksIntoChest(TestPlayer player)
    {
        player.Waits(SceneNames.ChestOpening);
        var opening = player.Get<ChestOpeningModel>();
        while (opening.ChestOpeningState.Value != ChestOpeningState.End)
        {
            player.Presses(Key.Enter);
            player.Passes(0.5);
        }
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.ChestOpening);
    }

    private static void TakesPrize(TestPlayer player, string name)
    {
        player.Sees(name);
        player.Taps($"{Challenge}/Collect");
        player.Sees("Want to try it");
        player.Taps($"{Challenge}/Use");
    }
}

internal static class Host
{
    /// <summary>What the host has framed.</summary>
    public const string Thing = $"{SceneNames.Tutorial_Overlay}/Square/Frame";

    public static void FollowsHostToFirstDuel(this TestPlayer player)
    {
        player.Sees("one seat is yours");
        player.Taps(Thing);
        player.Sees("put in the bet");
        player.Taps($"{SceneNames.Tutorial_Overlay}/Confirm");
        player.Sees("just right for a start");
        player.Taps(Thing);
        player.Waits(SceneNames.FindOpponent);
        player.BeginsDuel();
    }
}
