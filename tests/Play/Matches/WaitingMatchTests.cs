using Components.Lobby;
using GameLogic;
using Server.Accounts;

namespace Play.Matches;

/// <summary>Whoever closed the window in the middle of a match is led back to it, whatever kind of match he asks for then, and at once if he likes.</summary>
public sealed class WaitingMatchTests : IDisposable
{
    private const string Tables = SceneNames.SelectGameScene;

    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(4), TournamentLength = TimeSpan.FromHours(2) });

    public enum Way { Duel, Risk, Tournament, QuickDuel, Message }

    public void Dispose() => _world.Dispose();

    /// <summary>His opponent gives up just then, a moment before or after he has pressed the key.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(4)]
    public void Who_wants_out_of_the_search_as_the_match_that_waited_for_him_ends_has_one_screen(int frames)
    {
        var (one, other) = _world.Player("one").Meets(_world.Player("other"));
        one.Passes(31);
        one.Dispose();
        one = _world.Player("one").Enters().StaysInLobby();
        other.Taps("Game/Leave");
        other.Finds("Game_Leave_Popup/Leave");
        one.ChoosesDuel();
        var scenes = one.Get<SceneTransitionController>();
        for (var end = one.Now + 1; !scenes.IsInSight(SceneNames.FindOpponent) && one.Now < end;)
            one.Passes(World.Step);
        other.Taps("Game_Leave_Popup/Leave");
        one.Passes(frames * World.Step);
        Assert.True(scenes.IsInSight(SceneNames.FindOpponent));
        one.Presses(Key.Escape);
        one.Passes(5);
        Assert.False(scenes.IsInSight(SceneNames.FindOpponent));
        Assert.NotEqual(scenes.IsInSight(Tables), scenes.IsInSight(SceneNames.GameOver_DuelGame));
    }

    [Theory]
    [InlineData(Way.Duel, Way.Risk)]
    [InlineData(Way.Duel, Way.Tournament)]
    [InlineData(Way.Duel, Way.QuickDuel)]
    [InlineData(Way.Risk, Way.Duel)]
    [InlineData(Way.Risk, Way.Risk)]
    [InlineData(Way.Risk, Way.Tournament)]
    [InlineData(Way.Risk, Way.QuickDuel)]
    [InlineData(Way.Tournament, Way.Duel)]
    [InlineData(Way.Tournament, Way.Risk)]
    [InlineData(Way.Tournament, Way.QuickDuel)]
    [InlineData(Way.Duel, Way.Message)]
    [InlineData(Way.Risk, Way.Message)]
    [InlineData(Way.Tournament, Way.Message)]
    public void Every_way_leads_back_and_the_next_match_is_like_that_one(Way played, Way asked)
    {
        // All that she has is her stake, and she can pay for nothing else.
        var stake = played == Way.Tournament ? 500 : 100;
        var player = _world.Player("Ada", account => account.OnLevel(5) with { Chips = stake }).Enters();
        Asks(player, played);
        player.Waits(SceneNames.Game, atMost: 60);
        PlaysTurn(player);
        var total = Total(player);
        player.Dispose();

        player = _world.Player("Ada").Enters();
        if (asked != Way.Message)
            player.StaysInLobby();
        Asks(player, asked);
        player.Waits(SceneNames.Game, atMost: 8);
        player.Passes(2);
        Assert.Equal((total, 0), (Total(player), _world.Server.Accounts.Get(1001).Chips));
        Assert.False(player.IsSeen(SceneNames.Reconnect));
        if (played == Way.Tournament)
            player.Sees("Top 5");

        // What is left of the match, and then another one for the same stake.
        var result = played switch
        {
            Way.Duel => SceneNames.GameOver_DuelGame,
            Way.Risk => SceneNames.GameOver_RiskGame,
            _ => SceneNames.GameOver_Tournament,
        };
        _world.Server.Accounts.Change(1001, account => account with { Chips = 5000 });
        player.PlaysToTheEnd(result);
        player.Passes(6);
        var before = _world.Server.Accounts.Get(1001).Chips;
        player.Taps($"{result}/NewGame");
        player.Waits(SceneNames.Game, atMost: 60);
        player.Passes(2);
        Assert.Equal(before - stake, _world.Server.Accounts.Get(1001).Chips);
        Assert.Equal("0", Total(player));
    }

    [Fact]
    public void Who_comes_back_to_a_lost_roll_can_accept_it_and_play_on()
    {
        var player = _world.Player("Ada", account => account.OnLevel(5)).Enters();
        Asks(player, Way.Risk);
        player.Waits(SceneNames.Game, atMost: 60);
        player.LosesRoll();
        player.Dispose();

        player = _world.Player("Ada").Enters();
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Waits(SceneNames.Game, atMost: 8);
        player.Taps("Game/AcceptLoss");
        player.PlaysToTheEnd(SceneNames.GameOver_RiskGame);
    }

    [Fact]
    public void A_challenge_waits_until_the_match_with_its_stake_is_played()
    {
        Func<Account, Account> forTwoStakes = account => account.OnLevel(5) with { Chips = 200 };
        var (ada, bob) = (_world.Player("Ada", forTwoStakes).Enters(), _world.Player("Bob", forTwoStakes).Enters());
        _world.Server.Accounts.ChangeBoth(1001, 1002, (player, id) => player with { Friends = player.Friends.With(id) });
        Asks(ada, Way.Risk);
        ada.Waits(SceneNames.Game, atMost: 20);
        ada.Passes(2);
        ada.Dispose();

        ada = _world.Player("Ada").Enters().StaysInLobby();
        ada.Taps("Lobby_Main/Friends/Button");
        ada.Taps("Friends/People/Content/Friends/Sheet/Person/Act");
        ada.Taps("SelectBet_Popup/Bet100/Choose");
        ada.Waits(SceneNames.Game, atMost: 10);
        ada.Passes(3);
        Assert.Equal(100, _world.Server.Accounts.Get(1001).Chips);
        Assert.False(bob.IsSeen("GameInvitation/Accept"));

        // He gives it up with open eyes, and then the same challenge leads to the friend.
        ada.Taps("Game/Leave");
        ada.Taps($"{SceneNames.SystemMessage}/Orange");
        ada.Waits(SceneNames.Lobby_Main);
        ada.Passes(2);
        ada.Taps("Lobby_Main/Friends/Button");
        ada.Taps("Friends/People/Content/Friends/Sheet/Person/Act");
        ada.Taps("SelectBet_Popup/Bet100/Choose");
        bob.Taps("GameInvitation/Accept");
        foreach (var player in new[] { ada, bob })
            player.Waits(SceneNames.Game, atMost: 30);
        bob.Dispose();

        // A match between friends is found again like any other.
        bob = _world.Player("Bob").Enters().StaysInLobby();
        Asks(bob, Way.Tournament);
        bob.Waits(SceneNames.Game, atMost: 8);
        bob.Passes(1);
        Assert.Equal("Player 1001", bob.Reads("Game/Opponent/Name"));
        Assert.Equal(100, _world.Server.Accounts.Get(1002).Chips);
    }

    [Theory]
    [InlineData(Way.Duel)]
    [InlineData(Way.Risk)]
    [InlineData(Way.Tournament)]
    public void When_the_server_was_killed_the_stake_is_back_and_a_new_match_begins(Way played)
    {
        var player = _world.Player("Ada", account => account.OnLevel(5) with { Chips = 1000 }).Enters();
        Asks(player, played);
        player.Waits(SceneNames.Game, atMost: 60);
        player.Passes(2);
        Assert.NotEqual(1000, _world.Server.Accounts.Get(1001).Chips);
        player.Dispose();
        _world.RestartsServer();

        player = _world.Player("Ada").Enters();
        Assert.Equal(1000, player.Get<IPlayerGlobalData>().ChipsBalance);
        player.Sees("You have your bet back");
        player.Taps("System_Message/Green");
        Asks(player, Way.Risk);
        player.Waits(SceneNames.Game, atMost: 20);
        player.Passes(2);
        Assert.Equal("0", Total(player));
        Assert.InRange(_world.Server.Accounts.Get(1001).Chips, 0, 900);
    }

    /// <summary>The match has begun, and he doesn't even know its room.</summary>
    [Theory]
    [InlineData(Way.Risk)]
    [InlineData(Way.Tournament)]
    public void Whose_connection_breaks_as_his_match_begins_pays_for_one(Way way)
    {
        var player = _world.Player("Ada", account => account.OnLevel(5) with { Chips = 1000 }).Enters();
        Asks(player, way, play =>
        {
            var point = player.Finds(play);
            player.Game.Input.PointerDown(point);
            player.Game.Frame(World.Step);
            player.Game.Input.PointerUp(point);
            player.Game.Frame(World.Step);
            _world.IsSilent = true;
        });
        player.Passes(8);
        _world.Breaks();
        _world.IsSilent = false;
        player.Waits(SceneNames.Game, atMost: 20);
        player.Passes(5);
        Assert.Equal(500, _world.Server.Accounts.Get(1001).Chips);
    }

    [Theory]
    [InlineData(true, "the prize is yours: 190 chips")]
    [InlineData(false, "your bet of 100 is gone")]
    public void Who_comes_back_another_day_reads_how_his_duel_has_ended_until_he_has_read_it(bool opponentLeaves, string text)
    {
        var (ada, bob) = _world.Player("Ada").Meets(_world.Player("Bob"));
        ada.Dispose();
        bob.Passes(1);
        if (opponentLeaves)
            Leaves(bob);
        else
            bob.Waits(SceneNames.GameOver_DuelGame, atMost: 70);
        bob.Dispose();
        _world.RestartsServer();

        // He closes the window once more, with the message in it.
        for (var visit = 0; visit < 2; visit++)
        {
            ada = _world.Player("Ada").Enters();
            ada.Sees(text);
            if (visit == 0)
                ada.Dispose();
        }
        ada.Taps($"{SceneNames.SystemMessage}/Green");
        ada.Passes(3);
        Assert.False(ada.IsSeen($"{SceneNames.SystemMessage}/Green"));
        ada.Dispose();
        ada = _world.Player("Ada").Enters();
        ada.Passes(3);
        Assert.False(ada.IsSeen($"{SceneNames.SystemMessage}/Green"));
    }

    [Theory]
    [InlineData(Way.Risk)]
    [InlineData(Way.Tournament)]
    public void Who_leaves_a_table_at_which_he_plays_alone_reads_what_it_has_cost(Way way)
    {
        var player = _world.Player("Ada", account => account.OnLevel(5) with { Chips = 1000 }).Enters();
        Asks(player, way);
        player.Waits(SceneNames.Game, atMost: 20);
        player.Passes(2);
        player.Dispose();
        _world.Passes(70);

        player = _world.Player("Ada").Enters();
        player.Sees("your bet of 500 is gone");
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Passes(2);
        Assert.Equal((500, 500), (_world.Server.Accounts.Get(1001).Chips, player.Get<IPlayerGlobalData>().ChipsBalance));
        Asks(player, Way.Duel);
        player.Waits(SceneNames.Game, atMost: 20);
    }

    [Fact]
    public void Who_wins_and_drops_out_of_the_rematch_reads_of_the_rematch_alone()
    {
        var (ada, bob) = _world.Player("Ada", account => account.OnLevel(5)).Meets(_world.Player("Bob", account => account.OnLevel(5)));
        ada.PlaysToTheEnd();
        ada.Taps($"{SceneNames.GameOver_DuelGame}/Rematch");
        bob.Taps($"{SceneNames.GameOver_DuelGame}/Rematch");
        ada.Waits(SceneNames.Game);
        ada.Passes(2);
        ada.Dispose();
        bob.Waits(SceneNames.GameOver_DuelGame, atMost: 70);

        ada = _world.Player("Ada").Enters();
        ada.Sees("your bet of 100 is gone");
        ada.Taps($"{SceneNames.SystemMessage}/Green");
        ada.Passes(3);
        Assert.False(ada.IsSeen($"{SceneNames.SystemMessage}/Green"));
        Assert.Equal((3000 - 2 * Duels.Stake + Duels.Prize, 2, 1), (ada.Account.Chips, ada.Account.Duels.Games, ada.Account.Duels.Wins));
    }

    [Fact]
    public void Who_stays_in_the_lobby_reads_there_that_his_duel_is_lost()
    {
        var (ada, bob) = _world.Player("Ada").Meets(_world.Player("Bob"));
        ada.Dispose();
        bob.Passes(1);
        ada = _world.Player("Ada").Enters().StaysInLobby();
        ada.Sees("your bet of 100 is gone", atMost: 70);
    }

    [Fact]
    public void Who_is_back_in_time_sees_the_end_at_the_table_and_is_not_told_again()
    {
        var (ada, bob) = _world.Player("Ada").Meets(_world.Player("Bob"));
        bob.Dispose();
        ada.Passes(57);
        _world.IsDown = true;
        _world.Breaks();
        ada.Passes(5);
        _world.IsDown = false;
        ada.Waits(SceneNames.GameOver_DuelGame);
        ada.Passes(8);
        ada.Taps($"{SceneNames.GameOver_DuelGame}/Continue");
        ada.Waits(SceneNames.Lobby_Main);
        ada.Passes(3);
        Assert.False(ada.IsSeen($"{SceneNames.SystemMessage}/Green"));
    }

    /// <summary>The lobby is as it was, and the next match like any other.</summary>
    [Fact]
    public void Who_reads_of_his_match_until_it_has_ended_is_told_so_when_he_wants_to_return()
    {
        var (ada, bob) = _world.Player("Ada", account => account.OnLevel(2)).Meets(_world.Player("Bob"));
        ada.Dispose();
        bob.Passes(1);
        ada = _world.Player("Ada").Enters();
        ada.Sees("Your game isn’t over yet");
        Leaves(bob);

        ada.Taps($"{SceneNames.SystemMessage}/Green");
        ada.Sees("the prize is yours");
        ada.Taps($"{SceneNames.SystemMessage}/Green");
        ada.Leaves(SceneNames.SystemMessage);
        ada.TurnsTo("Lobby_Main/lobby_piggy");
        ada.Taps("Lobby_Main/lobby_piggy");
        ada.Waits(SceneNames.Event_Popup_PiggyBank_Info);
        ada.Presses(Key.Escape);
        ada.Leaves(SceneNames.Event_Popup_PiggyBank_Info);
        ada.Presses(Key.Escape);
        ada.Leaves(SceneNames.Event_Popup_PiggyBank);
        bob.Dispose();
        ada.ChoosesDuel();
        ada.BeginsDuel();
        PlaysTurn(ada);
    }

    [Fact]
    public void Who_reads_of_his_match_until_it_has_ended_hears_of_its_end_before_other_news()
    {
        var (ada, bob) = _world.Player("Ada").Meets(_world.Player("Bob"));
        _world.Server.Accounts.Change(ada.Id, account => account with { Level = account.Level + 1 });
        ada.Dispose();
        bob.Passes(1);
        ada = _world.Player("Ada").Enters();
        ada.Sees("Your game isn’t over yet");
        Leaves(bob);

        ada.Taps($"{SceneNames.SystemMessage}/Green");
        ada.Sees("the prize is yours", atMost: 2);
        ada.Taps($"{SceneNames.SystemMessage}/Green");
        ada.Waits(SceneNames.Popup_LevelUp);
    }

    [Fact]
    public void Whose_match_ends_as_he_returns_to_it_reads_once_how()
    {
        var (ada, bob) = _world.Player("Ada").Meets(_world.Player("Bob"));
        ada.Dispose();
        bob.Passes(1);
        ada = _world.Player("Ada").Enters();
        ada.Sees("Your game isn’t over yet");
        bob.Taps("Game/Leave");
        ada.Finds($"{SceneNames.SystemMessage}/Green");
        bob.Taps($"{SceneNames.Popup_LeaveGame}/Leave");

        ada.Taps($"{SceneNames.SystemMessage}/Green");
        ada.SeesNoMore("Your game", atMost: 1);
        ada.Sees("Your game", atMost: 2);
        Assert.Contains(ada.Texts(), text => text.Contains("the prize is yours", StringComparison.Ordinal));
        ada.Taps($"{SceneNames.SystemMessage}/Green");
        ada.Leaves(SceneNames.SystemMessage);
        ada.Passes(3);
        Assert.True(ada.CanTap("Lobby_Main/Play"));
    }

    private static void Leaves(TestPlayer player)
    {
        player.Taps("Game/Leave");
        player.Taps($"{SceneNames.Popup_LeaveGame}/Leave");
        player.Waits(SceneNames.Lobby_Main);
    }

    private static string Total(TestPlayer player) => player.Reads("Game/LocalScores/Total/Score");

    private static void PlaysTurn(TestPlayer player)
    {
        var model = player.Get<GameModel>(SceneNames.Game);
        while (!model.IsLocalPlayerActive())
            player.Passes(0.25);
        for (var end = player.Now + 60; Total(player) == "0" && player.Now < end;)
            player.PlaysDuel(model);
        player.Passes(1);
    }

    /// <param name="taps">Presses the last button.</param>
    private static void Asks(TestPlayer player, Way way, Action<string>? taps = null)
    {
        taps ??= player.Taps;
        switch (way)
        {
            case Way.Message:
                player.Taps($"{SceneNames.SystemMessage}/Green");
                break;
            case Way.QuickDuel:
                player.Game.Run(() => player.Get<Signals>(SceneNames.Lobby_Main).Fire(new QuickPlayDuelSignal()));
                break;
            case Way.Tournament:
                player.OpensEvent("Tournaments/Enter", SceneNames.TournamentGame);
                player.Passes(1);
                if (player.CanTap($"{SceneNames.TournamentGame}/Understood"))
                    player.Taps($"{SceneNames.TournamentGame}/Understood");
                taps($"{SceneNames.Lobby_Bars}/Tournament/Play");
                break;
            default:
                player.Taps("Lobby_Main/Play");
                player.Finds($"{Tables}/Info");
                player.Passes(1);
                if (way == Way.Risk)
                    player.Taps($"{Tables}/Tabs/Tab1");
                player.Passes(1);
                // The dearest that she can pay for, or where there is none, to practise.
                var bet = new[] { 1000, 500, 250, 100 }.FirstOrDefault(bet => player.CanTap($"{Tables}/[Table] {way} : {bet}/Play"));
                taps($"{Tables}/[Table] {way} : {bet}/Play");
                break;
        }
    }
}
