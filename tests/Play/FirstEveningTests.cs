using Components.Chest;
using Server.Accounts;
using SkiaSharp;

namespace Play;

/// <summary>What the host shows a new player after the lesson, or without it, and what the evening brings him.</summary>
public sealed class FirstEveningTests
{
    private const string Challenge = SceneNames.Event_ProgressRewards;
    private const string Result = SceneNames.GameOver_DuelGame;

    [Fact]
    public void The_first_duel_brings_a_chest_and_dice_and_three_more_bring_a_cup()
    {
        using var world = new World(hasChallenge: true);
        var player = Newcomer(world);
        player.FollowsHostToFirstDuel();
        player.PlaysToTheEnd();
        player.Sees("Ready!");
        player.Taps($"{Result}/Continue");
        player.Sees("A chest for you");
        player.Taps(Host.Thing);
        player.Sees("Just a few seconds more", atMost: 1);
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
            GoesHome(player, until: duel < 2 ? "Lobby_Main/Play" : $"{Challenge}/Collect");
            if (duel < 2)
                player.Taps("Lobby_Main/Play");
        }
        TakesPrize(player, "Striped cup");
        player.Sees("Duels left: 5");
        player.Presses(Key.Escape);
        player.Leaves(Challenge);
        player.Passes(1);
        // What he uses already is no news in the collection.
        Assert.False(player.IsSeen("Lobby_Bars/Collection/Badge"));
        player.Taps("Lobby_Main/Play");
        player.Waits(SceneNames.SelectGameScene);
        var collection = player.Account.Collection;
        Assert.Equal((102, 202), (collection.Dice, collection.Cup));
    }

    [Fact]
    public void Who_closes_the_window_in_his_first_duel_hears_of_it_and_the_host_leads_back_to_it_too()
    {
        using var world = new World();
        var player = Newcomer(world);
        player.FollowsHostToFirstDuel();
        player.Passes(1);
        player.Dispose();

        player = world.Player(wantsLesson: true).Enters();
        player.StaysInLobby();
        player.Sees("one seat is yours");
        player.Taps(Host.Thing);
        player.Sees("put in the bet");
        player.Taps($"{SceneNames.Tutorial_Overlay}/Confirm");
        player.Sees("just right for a start");
        player.Taps(Host.Thing);
        player.Waits(SceneNames.Game, atMost: 3);
        Assert.Equal(2900, player.Account.Chips);
        player.Passes(1);
        player.Dispose();

        player = world.Player(wantsLesson: true).Enters();
        player.Sees("Your game isn’t over yet");
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Waits(SceneNames.Game, atMost: 3);
        player.Passes(1);
        Assert.False(player.Game.Scenes.IsLoaded(SceneNames.Tutorial_Overlay));

        // It is still his first one.
        player.PlaysToTheEnd();
        player.Taps($"{Result}/Continue");
        player.Sees("A chest for you");
    }

    [Theory]
    [InlineData(true, "You have your bet back", "Click here for your first duel")]
    [InlineData(false, "your bet of 100 is gone", "A chest for you")]
    public void Whose_first_duel_ended_without_him_hears_of_it_before_the_host_goes_on(bool withServer, string news, string next)
    {
        using var world = new World();
        var player = Newcomer(world);
        player.FollowsHostToFirstDuel();
        player.Passes(1);
        player.Dispose();
        if (withServer)
            world.RestartsServer();
        else
            world.Passes(70);

        player = world.Player(wantsLesson: true).Enters();
        player.Sees(news, atMost: 5);
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Sees(next);
    }

    [Fact]
    public void The_host_explains_the_stakes_on_a_quick_machine_too()
    {
        using var world = new World { IsQuick = true };
        Newcomer(world).FollowsHostToFirstDuel();
    }

    [Fact]
    public void What_the_host_has_darkened_stays_dark_until_the_next_screen_comes()
    {
        using var world = new World();
        using var screen = SKSurface.Create(new SKImageInfo(540, 960));
        var player = Newcomer(world);
        player.Passes(1.5);
        var dark = Light();
        player.Taps(Host.Thing);
        for (var frame = 0; frame < 10; frame++)
        {
            Assert.InRange(Light(), 0, dark + 5);
            player.Passes(World.Step);
        }

        // On the lobby's banner.
        int Light()
        {
            player.Game.Renderer.Draw(screen);
            return screen.PeekPixels().GetPixelColor(40, 320).Blue;
        }
    }

    [Fact]
    public void Whoever_sends_the_host_away_is_left_alone()
    {
        using var world = new World();
        var player = Newcomer(world);
        Assert.False(player.IsSeen("Lobby_Main/Host"));
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Tutorial_Overlay);
        Assert.True(player.IsSeen("Lobby_Main/Host"));

        // Each of his lessons is one to send away, and none comes back with the next start.
        player.Taps("Lobby_Main/Play");
        player.Sees("put in the bet");
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Tutorial_Overlay);
        player.Presses(Key.Escape);
        player.Waits(SceneNames.Lobby_Main);
        player.Dispose();

        player = world.Player(wantsLesson: true).Enters(SceneNames.Game);
        player.PlaysToTheEnd();
        player.Taps($"{Result}/Continue");
        player.Sees("A chest for you");
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Tutorial_Overlay);
        player.Taps("Lobby_Main/Slot0");
        player.Passes(6);
        player.Sees("Open");
        Assert.False(player.Game.Scenes.IsLoaded(SceneNames.Tutorial_Overlay));
    }

    [Fact]
    public void The_host_points_at_the_same_thing_in_any_window_and_after_any_interruption()
    {
        using var world = new World();
        var player = Newcomer(world);

        // Beside it a click does nothing.
        player.Presses(Key.S);
        Assert.False(player.CanTap("Lobby_Bars/Settings"));
        foreach (var (width, height) in new[] { (1600, 700), (360, 800), (540, 960) })
        {
            player.Resizes(width, height);
            player.Passes(0.2);
            Assert.InRange((player.Finds(Host.Thing) - player.Game.View.ToPixel(player.Game.Scenes.Root(SceneNames.Lobby_Main)!.Find("Play")!.World)).Length(), 0, 20);
        }

        // What comes meanwhile comes first.
        player.Becomes(account => account with { Untold = [new(true, [new("rewards/Gold", "rewards/Gold", 5, Protocol.RewardType.Gold)], [])] });
        player.Taps($"{SceneNames.Popup_ShopRewards}/Ok");
        player.Finds(Host.Thing);

        world.IsDown = true;
        world.Breaks();
        player.Waits(SceneNames.LoginScreen, atMost: 30);
        player.Leaves(SceneNames.Tutorial_Overlay);
        world.IsDown = false;
        player.FollowsHostToFirstDuel(atMost: 30);
    }

    [Fact]
    public void The_table_that_fits_stays_in_the_middle_however_the_player_fidgets()
    {
        using var world = new World(hasChallenge: true);
        var player = Newcomer(world);
        player.Taps(Host.Thing);
        for (var i = 0; i < 60; i++)
            player.Presses(Key.Right);
        player.Taps($"{SceneNames.Tutorial_Overlay}/Confirm");
        player.Sees("just right for a start");
        player.Taps(Host.Thing);
        player.Waits(SceneNames.FindOpponent);
    }

    [Fact]
    public void The_first_chest_waits_for_who_loses_his_connection_while_it_unlocks()
    {
        using var world = new World();
        var player = Newcomer(world);
        player.Presses(Key.Escape);
        player.Becomes(account => account with { Duels = account.Duels with { Games = 1 } });
        player.Sees("A chest for you");
        player.Taps(Host.Thing);
        player.Passes(1);

        world.IsDown = true;
        world.Breaks();
        player.Waits(SceneNames.LoginScreen, atMost: 30);
        player.Passes(1);
        Assert.False(player.Game.Scenes.IsLoaded(SceneNames.Tutorial_Overlay));
        world.IsDown = false;
        player.Sees("It’s ready", atMost: 30);
        player.Taps(Host.Thing);
        player.Waits(SceneNames.ChestOpening);
    }

    /// <summary>His first duel has brought a prize, too, which waits until he has seen what is in the chest.</summary>
    [Fact]
    public void The_first_chest_opens_at_the_tap_on_a_slow_line_too()
    {
        using var world = new World(hasChallenge: true) { Lag = 0.2 };
        var player = Newcomer(world);
        var id = player.Id;
        player.Dispose();
        world.Server.Accounts.Change(id, account => account with { Duels = account.Duels with { Games = 1 }, Events = account.Events with { WelcomeChallenge = new(0, 1) } });
        player = world.Player(wantsLesson: true).Enters();
        player.Sees("A chest for you");
        player.Taps(Host.Thing);
        player.Sees("It’s ready");
        player.Taps(Host.Thing);
        LooksIntoChest(player);
        player.Waits(Challenge);
    }

    [Fact]
    public void The_next_stage_follows_also_if_the_connection_breaks_at_the_prize()
    {
        using var world = new World(hasChallenge: true);
        var player = world.Player(account: account => account with { Events = account.Events with { WelcomeChallenge = new(0, 1) } }).Enters();
        player.Taps($"{Challenge}/Collect");
        // He has just heard that it is his, and his next question is lost.
        player.Passes(3 * world.Lag);
        world.Breaks();
        player.Sees("Want to try it", atMost: 20);
        player.Taps($"{Challenge}/Use");
        player.Sees("Duels left: 3");
    }

    [Fact]
    public void Whoever_opens_the_challenge_on_a_slow_line_sees_that_it_comes()
    {
        using var world = new World(hasChallenge: true);
        var player = world.Player().Enters();
        player.Sees("Welcome challenge");
        world.IsSilent = true;
        player.Taps("Lobby_Main/WelcomeChallenge/Sign");
        player.Waits(SceneNames.Loader, atMost: 1);
        player.Waits(Challenge);
    }

    [Fact]
    public void A_prize_that_is_left_for_later_shows_itself_once_when_he_comes_back()
    {
        using var world = new World(hasChallenge: true);
        var player = world.Player(account: account => account with { Events = account.Events with { WelcomeChallenge = new(1, 3) } }).Enters();
        player.Waits(Challenge, atMost: 2);
        player.Dispose();
        world.Sleeps(9 * 60 * 60);

        player = world.Player().Enters();
        player.Waits(Challenge, atMost: 2);
        player.Passes(1);
        player.Presses(Key.Escape);
        player.Leaves(Challenge);
        player.Passes(8);
        Assert.False(player.IsSeen($"{Challenge}/Collect"));
    }

    [Fact]
    public void A_chest_that_has_waited_opens_when_the_prize_has_been_looked_at()
    {
        using var world = new World(hasChallenge: true);
        var player = world.Player(account: account => account with { GivenChests = ["wooden"], Events = account.Events with { WelcomeChallenge = new(0, 1) } }).Enters();
        player.Waits(Challenge);
        player.Passes(6);
        player.Taps($"{Challenge}/Collect");
        player.Taps($"{Challenge}/Use");
        player.Passes(2);
        player.Presses(Key.Escape);
        player.Waits(SceneNames.ChestOpening);
    }

    [Fact]
    public void After_the_last_prize_the_challenge_is_over()
    {
        using var world = new World(hasChallenge: true);
        var player = world.Player(account: account => account with { Events = account.Events with { WelcomeChallenge = new(2, 5) } }).Enters();
        TakesPrize(player, "Ocean dice");
        player.Leaves(Challenge);
        player.Finds("Lobby_Main/Play");
        Assert.False(player.IsSeen("Lobby_Main/WelcomeChallenge/Sign"));
        player.Passes(8);
        Assert.False(player.Game.Scenes.IsLoaded(Challenge));
    }

    [Fact]
    public void Once_the_host_tells_what_gold_does_to_a_chest_and_buys_nothing()
    {
        using var world = new World();
        var player = Newcomer(world);
        player.Presses(Key.Escape);
        player.Becomes(account => account with
        {
            Chests = [new Chest(1, 101, "silver", 28800, account.Created.AddHours(8))], Duels = account.Duels with { Games = 3 },
        });
        player.Passes(6);

        player.Taps("Lobby_Main/Slot1");
        player.Sees("Gold opens any chest");
        player.Taps($"{SceneNames.Tutorial_Overlay}/Confirm");
        player.Leaves(SceneNames.Tutorial_Overlay);
        Assert.Equal(20, player.Get<IPlayerGlobalData>().GoldBalance);
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Popup_Chest);

        player.Taps("Lobby_Main/Slot1");
        player.Finds($"{SceneNames.Popup_Chest}/OpenNow");
    }

    /// <summary>He wants no lesson, so the host shows him the way to his first duel.</summary>
    private static TestPlayer Newcomer(World world)
    {
        var player = world.Player(wantsLesson: true);
        player.Taps($"{SceneNames.TutorialSuggestion}/Skip");
        player.Sees("one seat is yours");
        return player;
    }

    /// <summary>Levels that he reaches on the way have prizes of their own.</summary>
    private static void GoesHome(TestPlayer player, string until)
    {
        for (var end = player.Now + 60; !player.CanTap(until) && player.Now < end; player.Passes(0.5))
            if (player.IsSeen($"{Result}/Banner"))
                player.Presses(Key.Escape);
            else if (player.CanTap($"{SceneNames.Popup_LevelUp}/Collect"))
                player.Taps($"{SceneNames.Popup_LevelUp}/Collect");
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

    public static void FollowsHostToFirstDuel(this TestPlayer player, double atMost = 10)
    {
        player.Sees("one seat is yours", atMost);
        player.Taps(Thing);
        player.Sees("put in the bet");
        player.Taps($"{SceneNames.Tutorial_Overlay}/Confirm");
        player.Sees("just right for a start");
        player.Taps(Thing);
        player.Waits(SceneNames.FindOpponent);
        player.BeginsDuel();
    }
}
