using Components.FindOpponent;
using Components.GameServices;
using Protocol.Realtime;

namespace Play;

/// <summary>The way from the lobby's play button to a table with somebody else at it.</summary>
public sealed class SearchTests : IDisposable
{
    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(30) });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Two_players_find_each_other_and_sit_down_to_play()
    {
        var (one, other) = (_world.Player("one").Enters(), _world.Player("other").Enters());
        one.ChoosesDuel();
        one.Waits(SceneNames.FindOpponent);
        one.Sees("searching...");
        one.Passes(1.5);
        one.Heard(Sounds.Searching_Opponent_Start);
        one.Passes(3);
        Assert.True(Turns(one));
        other.ChoosesDuel();
        other.Waits(SceneNames.FindOpponent);

        one.Sees("Player 1002");
        other.Sees("Player 1001");
        one.SeesNoMore("searching...");
        one.Heard(Sounds.Searching_Stopping);
        one.Passes(3);
        one.Heard(Sounds.Searching_Completed);
        other.Heard(Sounds.Searching_Completed);
        Assert.False(Turns(one));
        Assert.Equal(190, one.Get<ISearchModel>(SceneNames.FindOpponent).Prize);
        Assert.True(one.CanTap("Find_Opponent/Leave"));

        // Both are ready after five seconds; then the chips fall and the table is there.
        one.Passes(2.5);
        Assert.False(one.IsSeen("Find_Opponent/Leave"));
        one.Waits(SceneNames.Game);
        other.Waits(SceneNames.Game);
        one.Heard(Sounds.ChipsDrop);
        Assert.Equal("Player 1002", one.Get<IntermediatePlayersInfo>().Opponent.Name);
    }

    [Fact]
    public void Who_has_seen_enough_begins_by_a_touch()
    {
        var (one, other) = (_world.Player("one").Enters(), _world.Player("other").Enters());
        one.ChoosesDuel();
        other.ChoosesDuel();
        one.Sees("Click to continue");
        other.Sees("Click to continue");
        one.Taps("Find_Opponent/Touch");
        one.SeesNoMore("Click to continue", atMost: 0.5);
        Assert.False(one.CanTap("Find_Opponent/Leave"));
        Assert.Equal(SearchState.Found, one.Get<ISearchModel>(SceneNames.FindOpponent).State);

        // When the other one has, too, the chips fall. They needn't be watched either, whenever he clicks once more.
        one.Taps("Find_Opponent/Touch");
        other.Taps("Find_Opponent/Touch");
        one.Waits(SceneNames.Game, atMost: 1);
        Assert.Equal(SearchState.AnimatingBet, other.Get<ISearchModel>(SceneNames.FindOpponent).State);
        other.Taps("Find_Opponent/Touch");
        other.Waits(SceneNames.Game, atMost: 1);
    }

    [Fact]
    public void Both_are_seen_with_their_own_dice_until_the_table_is_there()
    {
        var (one, other) = (
            _world.Player("one").Enters(),
            _world.Player("other", account => account with { Collection = account.Collection with { Dice = 103, Cup = 204 } }).Enters());
        one.ChoosesDuel();
        other.ChoosesDuel();
        one.Sees("Player 1002");
        var players = one.Get<IntermediatePlayersInfo>();
        Assert.Equal(("DiceSkin/dice_03", "Cup/cup_04"), (players.Opponent.DiceName, players.Opponent.CupPreviewAddress));
        Assert.Equal("DiceSkin/dice_01", players.Local.DiceName);
        one.Passes(3);
        var place = one.Visible("Find_Opponent/Opponent/Avatar").World;
        while (one.IsSeen("Find_Opponent/Opponent/Avatar"))
        {
            Assert.Equal(place, one.Visible("Find_Opponent/Opponent/Avatar").World);
            one.Passes(0.1);
        }
        one.Waits(SceneNames.Game, atMost: 0.5);
    }

    /// <summary>When his line is back nobody tells again whose face it is.</summary>
    [Fact]
    public void An_opponent_keeps_his_face_while_the_line_breaks_and_the_next_search_begins_without_it()
    {
        var (one, other) = (_world.Player("one").Enters(), _world.Player("other").Enters());
        one.ChoosesDuel();
        other.ChoosesDuel();
        one.Sees("Player 1002");
        one.Passes(2.5);
        var face = Face();
        Assert.NotSame(Nobody(), face);
        one.Game.Run(one.Get<RealtimeClient>().Disconnect);
        for (var i = 0; i < 100 && !one.Get<RealtimeClient>().InRoom; i++)
            one.Passes(0.1);
        one.Passes(0.5);
        Assert.Same(face, Face());

        one.Presses(Key.Escape);
        one.Leaves(SceneNames.FindOpponent);
        other.Presses(Key.Escape);
        one.Taps($"{SceneNames.SelectGameScene}/[Table] Duel : {Duels.Stake}/Play");
        while (one.IsSeen("Find_Opponent/Mover/Item1"))
            one.Passes(World.Step);
        for (var end = one.Now + 1.2; one.Now < end; one.Passes(World.Step))
            Assert.True(!one.IsSeen("Find_Opponent/Mover/Item1") || Face() == Nobody());
        Assert.Same(Nobody(), Face());

        Sprite? Face() => one.Visible("Find_Opponent/Mover/Item1").Get<Image>()!.Sprite;
        Sprite Nobody() => one.Game.Run(() => one.Game.Pictures[Kit.Art.Avatars.Nobody]);
    }

    [Fact]
    public void Two_who_press_play_in_the_same_moment_meet()
    {
        var (one, other) = (_world.Player("one").Enters(), _world.Player("other").Enters());
        foreach (var player in new[] { one, other })
        {
            player.Taps("Lobby_Main/Play");
            player.Finds("SelectGameTypeScene/[Table] Duel : 100/Play");
        }
        foreach (var player in new[] { one, other })
            player.Game.Input.KeyDown(Key.Enter);
        one.Sees("Player 1002");
        other.Sees("Player 1001");
    }

    [Fact]
    public void Who_is_left_alone_goes_on_searching_until_the_computer_comes()
    {
        var (one, other) = (_world.Player("one").Enters(), _world.Player("other").Enters());
        one.ChoosesDuel();
        one.Waits(SceneNames.FindOpponent);
        other.ChoosesDuel();
        one.Sees("Player 1002");
        var name = other.Get<IPlayerGlobalData>().Username;

        other.Waits(SceneNames.FindOpponent);
        other.Presses(Key.Escape);
        other.Leaves(SceneNames.FindOpponent);
        other.Waits(SceneNames.SelectGameScene);
        Assert.False(other.Get<RealtimeClient>().InRoom);
        Assert.Equal(name, other.Get<IPlayerGlobalData>().Username);

        one.Sees("searching...");
        one.Passes(8);
        Assert.True(one.CanTap("Find_Opponent/Leave"));
        one.SeesNoMore("searching...", atMost: 40);
        one.Waits(SceneNames.Game, atMost: 20);
        Assert.NotEqual("Player 1002", one.Get<IntermediatePlayersInfo>().Opponent.Name);
    }

    [Fact]
    public void An_opponent_who_never_gets_ready_holds_nobody()
    {
        var (one, other) = (_world.Player("one").Enters(), _world.Player("other").Enters());
        one.ChoosesDuel();
        other.ChoosesDuel();
        other.Sees("Player 1001");
        // His client forgets to say that he is ready.
        other.Game.Run(() => other.Get<ISearchModel>(SceneNames.FindOpponent).State = SearchState.Searching);
        one.Passes(7);
        Assert.False(one.CanTap("Find_Opponent/Leave"));

        one.Sees("searching...", atMost: 15);
        one.Finds("Find_Opponent/Leave");
        other.Sees("Please try again");
        other.Taps("System_Message/Green");
        other.Finds("SelectGameTypeScene/Head/Info");
        _world.Player("third").Enters(SceneNames.FindOpponent).BeginsDuel();
        one.BeginsDuel();
    }

    [Fact]
    public void A_search_that_breaks_off_leads_back_to_the_tables_with_a_word()
    {
        var one = _world.Player("one").Enters();
        one.ChoosesDuel();
        one.Waits(SceneNames.FindOpponent);
        _world.IsDown = true;
        _world.Breaks();
        one.Passes(7);
        _world.IsDown = false;
        one.Sees("the search ended");
        one.Taps("System_Message/Green");
        one.Finds("SelectGameTypeScene/Head/Info");

        one.Taps("SelectGameTypeScene/[Table] Duel : 100/Play");
        one.Waits(SceneNames.FindOpponent);
        _world.IsDown = true;
        _world.Breaks();
        one.Sees("the search ended", atMost: 15);
        _world.IsDown = false;
        one.Waits(SceneNames.Lobby_Main, atMost: 15);
        one.Sees("the search ended");
        one.Taps("System_Message/Green");
        one.Finds("Lobby_Main/Play");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Once_the_chips_fall_the_table_comes_whoever_loses_his_connection(bool opponentIsGone)
    {
        var (one, other) = (_world.Player("one").Enters(), _world.Player("other").Enters());
        one.ChoosesDuel();
        other.ChoosesDuel();
        while (one.Get<ISearchModel>(SceneNames.FindOpponent).State != SearchState.AnimatingBet)
            one.Passes(0.1);
        if (opponentIsGone)
            other.Dispose();
        else
            _world.Breaks();
        one.Waits(SceneNames.Game, atMost: 20);
        Assert.Equal("Player 1002", one.Reads("Game/Opponent/Name"));
    }

    [Fact]
    public void A_match_that_a_server_has_lost_before_the_table_came_leads_home()
    {
        var (one, other) = (_world.Player("one").Enters(), _world.Player("other").Enters());
        one.ChoosesDuel();
        other.ChoosesDuel();
        while (one.Get<ISearchModel>(SceneNames.FindOpponent).State != SearchState.AnimatingBet)
            one.Passes(0.1);
        _world.RestartsServer();
        one.Waits(SceneNames.Lobby_Main, atMost: 20);
        one.Taps("System_Message/Green");
        one.Finds("Lobby_Main/Play");
        Assert.Equal([Core.ExecutionContext.Lobby], one.Get<IContextManager>().ActiveContexts);
    }

    /// <summary>The wheel is heard.</summary>
    private static bool Turns(TestPlayer player) => player.Game.Run(() => player.Game.Audio[nameof(Sounds.Searching_Opponent)].IsPlaying);
}
