using System.Numerics;
using Components.FindOpponent;
using Components.Lobby;
using GameLogic;
using Protocol.Realtime;
using Server.Accounts;

namespace Play.CreateGame;

/// <summary>From the lobby to a table, and what may keep a player from it.</summary>
public sealed class TableChoiceTests : IDisposable
{
    private const string Tables = SceneNames.SelectGameScene;
    private const string Result = SceneNames.GameOver_RiskGame;

    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(4) });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void The_dearest_table_is_offered_and_another_one_is_played()
    {
        var player = _world.Player(account: account => account.OnLevel(5)).Enters(Tables);
        Assert.Equal("Bet 500", player.Reads($"{Card("Duel", 500)}/Bet"));
        Assert.Equal("950", player.Reads($"{Card("Duel", 500)}/Chips"));
        Assert.Equal("+1", player.Reads($"{Card("Duel", 500)}/Win/Count"));

        player.Drags($"{Card("Duel", 500)}/Name", 400, 0);
        player.Passes(1);
        player.Presses(Key.Left);
        player.Passes(0.5);
        player.Taps($"{Tables}/Duel/Next");
        player.Taps($"{Card("Duel", 250)}/Play");
        player.Waits(SceneNames.FindOpponent);
        Assert.Equal(475, player.Get<ISearchModel>(SceneNames.FindOpponent).Prize);
        player.Waits(SceneNames.Game, atMost: 60);
        Assert.Equal(2750, player.Account.Chips);
    }

    /// <summary>Another card comes to the same place each time.</summary>
    [Fact]
    public void Clicks_on_the_edge_of_the_next_card_leaf_quickly()
    {
        var player = _world.Player(account: account => account.OnLevel(5)).Enters(Tables);
        player.Finds($"{Card("Duel", 500)}/Play");
        var edge = player.PixelOf(player.Visible($"{Tables}/Duel/Previous")) with { X = 12 } - new Vector2(0, 150);
        for (var i = 0; i < 3; i++)
        {
            player.Clicks(edge);
            player.Passes(0.4);
        }
        player.Finds($"{Card("Duel", 0)}/Play");
    }

    [Fact]
    public void Play_while_the_cards_still_move_is_for_the_card_that_was_pressed()
    {
        var player = _world.Player(account: account => account.OnLevel(5)).Enters(Tables);
        for (var frames = 0; frames < 12; frames++)
        {
            player.Finds($"{Card("Duel", 500)}/Play");
            player.Presses(Key.Left);
            player.Passes(frames * World.Step);
            var prize = player.CanTap($"{Card("Duel", 500)}/Play") ? 950 : 475;
            player.Presses(Key.Enter);
            player.Waits(SceneNames.FindOpponent);
            Assert.Equal((frames, prize), (frames, player.Get<ISearchModel>(SceneNames.FindOpponent).Prize));
            player.Taps("Find_Opponent/Leave");
            player.Waits(Tables);
            player.Passes(1);
            if (!player.CanTap($"{Card("Duel", 500)}/Play"))
                player.Presses(Key.Right);
        }
    }

    [Fact]
    public void A_search_that_is_left_leads_back_to_the_tables_and_from_there_home()
    {
        var player = _world.Player().Enters(Tables);
        player.Taps($"{Card("Duel", 100)}/Play");
        player.Waits(SceneNames.FindOpponent);
        player.Taps("Find_Opponent/Leave");
        player.Finds($"{Card("Duel", 100)}/Play");
        player.Taps("Lobby_Bars/TopBar/Back");
        player.Waits(SceneNames.Lobby_Main);
        player.Finds("Lobby_Main/Play");
    }

    [Fact]
    public void A_quick_duel_takes_the_dearest_table_that_the_player_can_pay()
    {
        var player = _world.Player(account: account => account.OnLevel(8) with { Chips = 700 }).Enters();
        QuickDuel(player);
        player.Waits(SceneNames.FindOpponent);
        Assert.Equal(950, player.Get<ISearchModel>(SceneNames.FindOpponent).Prize);
        player.Presses(Key.Escape);
        player.Finds($"{Card("Duel", 500)}/Play");
        player.Presses(Key.Escape);
        player.Waits(SceneNames.Lobby_Main);

        player.Becomes(account => account with { Chips = 99 });
        QuickDuel(player);
        player.Sees("You need more chips");
        player.Taps("System_Message/Close");
        player.Taps("Lobby_Main/Play");
        player.Waits(Tables);
    }

    [Theory]
    [InlineData(false, 2300, 1.5f, 150)]
    [InlineData(true, 5000, 2, 200)]
    public void A_risk_game_is_played_for_the_goal_and_the_prize_that_were_chosen(bool withPowerDice, int goal, float multiplier, int prize)
    {
        var player = _world.Player(account: account => account.OnLevel(2)).Enters(Tables);
        player.Taps($"{Tables}/Tabs/Tab1");
        player.Sees("2300 pts");
        if (withPowerDice)
        {
            player.Taps($"{Tables}/Multiplier2");
            player.Taps($"{Tables}/Multiplier1");
            player.Taps($"{Tables}/WithPowerDice");
        }
        player.Sees($"{goal} pts");
        Assert.Equal($"{prize}", player.Reads($"{Card("Risk", 100)}/Chips"));

        player.Taps($"{Card("Risk", 100)}/Play");
        player.Waits(SceneNames.Game);
        var room = player.Get<RealtimeClient>().CurrentRoom!.CustomProperties;
        Assert.Equal((goal, prize, multiplier, withPowerDice), ((int)room["goal"]!, (int)room["bank"]!, (float)room["C3"]!, (bool)room["C2"]!));
        player.PlaysToTheEnd(Result);
        player.AssertBalances();
        player.Taps($"{Result}/NewGame");
        player.Waits(SceneNames.Game);
        Assert.Equal(goal, player.Get<RealtimeClient>().CurrentRoom!.CustomProperties["goal"]);

        // He changes his mind before the match begins.
        player.Game.Run(() => player.Get<Signals>(SceneNames.Game).Fire(new LeaveGameSignal()));
        player.Waits(SceneNames.Lobby_Main);
    }

    [Fact]
    public void A_chest_is_promised_only_where_there_is_room_for_it()
    {
        var player = _world.Player().Enters(Tables);
        player.Taps($"{Card("Duel", 100)}/Info");
        foreach (var points in new[] { 3000, 5000, 7000 })
            player.Sees($"{points} pts");
        player.Presses(Key.Escape);
        player.Presses(Key.Escape);
        player.Waits(SceneNames.Lobby_Main);

        player.Becomes(account =>
        {
            for (var i = 0; i < Account.ChestSlots; i++)
                account = account.WithChest("wooden", 3600);
            return account;
        });
        player.Taps("Lobby_Main/Play");
        player.Taps($"{Card("Duel", 100)}/Info");
        player.Sees("chest slots are full");
        player.Presses(Key.Escape);
        player.Taps($"{Card("Duel", 100)}/Play");
        player.Waits(SceneNames.Game, atMost: 60);
        player.Passes(1);
        Assert.DoesNotContain(player.Texts(), text => text.Contains("to go"));
        player.Taps("Game/Chests/Window");
        player.Sees("chest slots are full");
        player.Taps("Game/Chests/Window");
        player.SeesNoMore("chest slots are full");
        player.Taps("Game/Leave");
        player.Waits(SceneNames.Popup_LeaveGame);
        player.Passes(0.5);
        Assert.DoesNotContain(player.Texts(), text => text.Contains("chest", StringComparison.OrdinalIgnoreCase));
    }

    [Fact]
    public void Who_closes_the_window_finds_his_risk_game_at_the_same_table()
    {
        var player = _world.Player(account: account => account.OnLevel(2)).Enters(Tables);
        PlaysRisk(player);
        var model = player.Get<GameModel>(SceneNames.Game);
        while (model.GetLocalPlayer().Scoreboard.CurrentRoundIndex == 0)
            player.PlaysDuel(model);
        player.Passes(1);
        var score = model.GetLocalPlayer().Scoreboard.GetTotalScore();
        player.Dispose();

        player = _world.Player().Enters().StaysInLobby();
        player.Taps("Lobby_Main/Play");
        PlaysRisk(player);
        model = player.Get<GameModel>(SceneNames.Game);
        Assert.Equal((1, score), (model.GetLocalPlayer().Scoreboard.CurrentRoundIndex, model.GetLocalPlayer().Scoreboard.GetTotalScore()));
        Assert.Equal(2900, _world.Server.Accounts.Get(1001).Chips);
        player.PlaysToTheEnd(Result);
        player.AssertBalances();
    }

    [Fact]
    public void Who_has_asked_for_a_table_waits_for_it_also_when_the_connection_breaks()
    {
        var player = _world.Player(account: account => account.OnLevel(2)).Enters(Tables);
        player.Taps($"{Tables}/Tabs/Tab1");
        player.Taps($"{Card("Risk", 100)}/Play");
        _world.Breaks();
        player.Waits(SceneNames.Reconnect);
        while (!player.Get<SceneTransitionController>().IsActive(SceneNames.Game))
        {
            Assert.False(player.CanTap($"{Tables}/Tabs/Tab0"));
            player.Passes(0.05);
            Assert.True(_world.Now < 60);
        }
    }

    [Fact]
    public void A_duel_is_followed_by_another_at_the_same_table_while_there_are_chips()
    {
        var (player, opponent) = _world.Player("player", account => account.OnLevel(2)).Meets(_world.Player("opponent"));
        opponent.Taps("Game/Leave");
        opponent.Taps("Game_Leave_Popup/Leave");
        player.Waits(SceneNames.GameOver_DuelGame, atMost: 90);

        _world.Server.Accounts.Change(player.Id, account => account with { Chips = 30 });
        player.Taps($"{SceneNames.GameOver_DuelGame}/NewGame");
        player.Sees("You need more chips");
        player.Taps("System_Message/Close");
        player.Passes(1);

        player.Becomes(account => account with { Chips = 1000 });
        player.Taps($"{SceneNames.GameOver_DuelGame}/NewGame");
        player.Waits(SceneNames.FindOpponent);
        Assert.Equal(Duels.Prize, player.Get<ISearchModel>(SceneNames.FindOpponent).Prize);
        player.Waits(SceneNames.Game, atMost: 60);
    }

    [Fact]
    public void Who_has_too_few_chips_is_led_to_what_he_can_have_and_can_practise()
    {
        var player = _world.Player(account: account => account.OnLevel(3) with { Chips = 200, FreeChestAt = account.Created.AddDays(1) }).Enters(Tables);
        player.Presses(Key.Right);
        player.Passes(0.5);
        player.Taps($"{Card("Duel", 250)}/Play");
        player.Sees("You need more chips");
        player.Sees("To the shop");
        player.Taps("System_Message/Close");
        player.Leaves(SceneNames.SystemMessage);

        player.Becomes(account => account with { Chips = 20 });
        player.Taps($"{Card("Duel", 250)}/Play");
        player.Sees("Your gift chest is ready");
        player.Taps("System_Message/Green");
        player.Waits(SceneNames.Lobby_Main);
        player.Finds("Lobby_Main/GiftChest");
        // What his level has opened is shown to him first.
        player.Passes(3);
        player.Taps("Lobby_Main/Play");
        player.Waits(Tables);
        player.Passes(0.5);

        while (!player.Texts().Any(text => text.Contains("Just for fun", StringComparison.Ordinal)))
        {
            player.Presses(Key.Left);
            player.Passes(0.5);
        }
        player.Taps($"{Card("Duel", 0)}/Play");
        player.Waits(SceneNames.Game, atMost: 60);
        Assert.Equal(20, player.Account.Chips);
    }

    [Fact]
    public void A_locked_table_says_when_it_opens_and_opens_once()
    {
        var player = _world.Player().Enters(Tables);
        player.Presses(Key.Right);
        player.Sees("Opens at level 3");
        player.Passes(0.5);
        Assert.False(player.IsSeen($"{Card("Duel", 250)}/Play"));
        player.Presses(Key.Enter);
        player.Passes(1);
        Assert.False(player.Get<RealtimeClient>().InRoom);
        player.Presses(Key.Escape);
        player.Waits(SceneNames.Lobby_Main);

        player.Becomes(account => account.OnLevel(3));
        player.Taps("Lobby_Main/Play");
        player.Waits(Tables);
        player.Passes(2);
        Assert.True(player.CanTap($"{Card("Duel", 250)}/Play"));
        Assert.False(player.IsSeen($"{Card("Duel", 250)}/Lock"));
    }

    [Fact]
    public void A_room_that_the_server_refuses_leaves_the_player_at_the_tables()
    {
        var player = _world.Player(account: account => account.OnLevel(3)).Enters(Tables);
        // His client doesn't know it yet.
        _world.Server.Accounts.Change(player.Id, account => account with { Chips = 10 });
        player.Taps($"{Card("Duel", 250)}/Play");
        player.Sees("You need more chips");
        player.Taps("System_Message/Close");
        player.Leaves(SceneNames.SystemMessage);
        Assert.False(player.IsSeen("Reconnect/Spinner"));

        player.Becomes(account => account with { Chips = 1000 });
        player.Taps($"{Card("Duel", 250)}/Play");
        player.Waits(SceneNames.FindOpponent);
    }

    private static void PlaysRisk(TestPlayer player)
    {
        player.Taps($"{Tables}/Tabs/Tab1");
        player.Taps($"{Card("Risk", 100)}/Play");
        player.Waits(SceneNames.Game);
    }

    [Fact]
    public void A_table_that_the_server_takes_away_again_is_not_waited_for()
    {
        var player = _world.Player(account: account => account.OnLevel(2)).Enters(Tables);
        player.Taps($"{Tables}/Tabs/Tab1");
        player.Taps($"{Card("Risk", 100)}/Play");
        while (!player.Get<RealtimeClient>().InRoom)
            player.Passes(0.05);
        _world.Server.Rooms.GiveUpSeat(player.Id);
        player.Sees("Please try again");
        player.Taps("System_Message/Green");
        player.Taps($"{Card("Risk", 100)}/Play");
        player.Waits(SceneNames.Game);
    }

    private static string Card(string game, int bet) => $"{Tables}/[Table] {game} : {bet}";

    private static void QuickDuel(TestPlayer player)
    {
        player.TurnsTo("Lobby_Main/quickduel_s");
        player.Sees("Quick duel");
        player.Taps("Lobby_Main/quickduel_s");
    }
}
