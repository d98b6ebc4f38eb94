using GameLogic;
using Server.Accounts;

namespace Play.Social;

/// <summary>Two friends: how they become it, and how they get to one table or why they don't.</summary>
public sealed class FriendsTests : IDisposable
{
    private const string Bet100 = "SelectBet_Popup/Bet100/Choose";
    private const string Challenge = "Friends/People/Content/Friends/Sheet/Person/Act";

    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = null });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void From_a_request_to_a_duel_and_its_rematch()
    {
        var (ada, bob) = (_world.Player("Ada").Enters(), _world.Player("Bob").Enters());
        _world.Server.Accounts.ChangeBoth(ada.Id, bob.Id, (player, id) => player with { Level = 2, RewardedLevel = 2, Friends = player.Friends.Met(id) });

        ada.Taps("Lobby_Main/Friends/Button");
        ada.Waits(SceneNames.Friends);
        ada.Sees("No friends here yet");
        ada.Taps("Friends/Tabs/Tab1");
        ada.Sees($"Player {bob.Id}");
        ada.Taps("Friends/Opponents/Sheet/Person/Act");
        ada.Sees("show up here");

        bob.Passes(2);
        Assert.Equal("1", bob.Reads("Lobby_Main/Friends/Badge/Text"));
        bob.Taps("Lobby_Main/Friends/Button");
        bob.Taps("Friends/Requests/Sheet/Person/Act");
        bob.Sees("Online");
        bob.Presses(Key.Escape);
        bob.Waits(SceneNames.Lobby_Main);
        Assert.False(bob.IsSeen("Lobby_Main/Friends/Badge/Text"));

        ada.Presses(Key.Escape);
        ada.Waits(SceneNames.Lobby_Main);
        ada.Passes(1);
        ada.Taps("Lobby_Main/Friends/Button");
        ada.Taps("Friends/Tabs/Tab0");
        ada.Taps(Challenge);
        ada.Taps(Bet100);
        ada.Sees("Waiting for your friend");
        bob.Sees("invites you to a duel!");
        Assert.Equal(("100", $"Player {ada.Id}"), (bob.Reads("GameInvitation/Bet/Amount"), bob.Reads("GameInvitation/Name/Title")));
        bob.Taps("GameInvitation/Accept");

        foreach (var player in new[] { ada, bob })
            player.Waits(SceneNames.Game, atMost: 30);
        Assert.Equal((2900, 2900), (Chips(ada), Chips(bob)));
        var models = new[] { ada, bob }.ToDictionary(player => player, player => player.Get<GameModel>(SceneNames.Game));
        for (var end = ada.Now + 1500; ada.Now < end && !(ada.IsSeen("GameOver_DuelGame_Redesign/Banner") && bob.IsSeen("GameOver_DuelGame_Redesign/Banner"));)
            foreach (var (player, model) in models)
                player.PlaysDuel(model, byKeys: true);
        Assert.Equal(5990, Chips(ada) + Chips(bob));
        Assert.False(ada.IsSeen("GameOver_DuelGame_Redesign/AddFriend"));

        ada.Taps("GameOver_DuelGame_Redesign/Rematch");
        bob.Taps("GameOver_DuelGame_Redesign/Rematch");
        ada.Leaves(SceneNames.GameOver_DuelGame);
        ada.Waits(SceneNames.Game, atMost: 30);
        Assert.Equal(5790, Chips(ada) + Chips(bob));
    }

    [Fact]
    public void Nobody_comes()
    {
        var (ada, bob) = Friends();
        Challenges(ada);
        bob.Taps("GameInvitation/Decline");
        ada.Sees("No answer", atMost: 2);
        ada.Taps("System_Message/Green");
        ada.Leaves(SceneNames.SystemMessage);

        // He is where he was, and may try again.
        ada.Taps(Bet100);
        bob.Sees("invites you");
        ada.Passes(25);
        ada.Sees("Waiting for your friend");
        ada.Sees("No answer");
        bob.Passes(2);
        Assert.False(bob.IsSeen("GameInvitation/Accept"));
        Assert.True(bob.CanTap("Lobby_Main/Play"));
        Assert.Equal((3000, 3000), (Chips(ada), Chips(bob)));
    }

    [Fact]
    public void Who_cannot_pay_the_bet_is_not_asked_and_the_other_one_reads_why()
    {
        var (ada, bob) = Friends();
        bob.Becomes(one => one with { Chips = 99 });
        Challenges(ada);
        ada.Sees("doesn’t have the chips or the level for this bet", atMost: 5);
        Assert.False(bob.IsSeen("GameInvitation/Accept"));

        // The next one has an answer of its own.
        bob.Becomes(one => one with { Chips = 100 });
        ada.Taps("System_Message/Green");
        ada.Leaves(SceneNames.SystemMessage);
        ada.Taps(Bet100);
        bob.Taps("GameInvitation/Decline");
        ada.Sees("No answer", atMost: 2);
    }

    /// <summary>What the server has said to the challenge has nothing to do with the search.</summary>
    [Fact]
    public void Who_could_not_pay_for_a_challenge_reads_the_truth_when_a_later_search_breaks_off()
    {
        var (ada, _) = Friends();
        ada.Taps("Lobby_Main/Friends/Button");
        ada.Taps(Challenge);
        ada.Finds(Bet100);
        ada.Taps(Bet100);
        _world.Server.Accounts.Change(ada.Id, one => one with { Chips = 99 });
        ada.Passes(2);
        ada.Becomes(one => one with { Chips = 3000 });
        ada.Presses(Key.Escape);
        ada.Leaves(SceneNames.Popup_SelectBet);
        ada.Presses(Key.Escape);
        ada.Waits(SceneNames.Lobby_Main);

        ada.ChoosesDuel();
        ada.Waits(SceneNames.FindOpponent);
        _world.IsDown = true;
        _world.Breaks();
        ada.Passes(7);
        _world.IsDown = false;
        ada.Sees("the search ended");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_waits_may_leave(bool byKey)
    {
        var (ada, bob) = Friends();
        Challenges(ada);
        bob.Sees("invites you");
        ada.Sees("Waiting for your friend");
        if (byKey)
            ada.Presses(Key.Escape);
        else
            ada.Taps("Reconnect/Box/Close");
        ada.Leaves(SceneNames.Reconnect);
        ada.Passes(1);
        Assert.False(ada.IsSeen("System_Message/Green"));
        Assert.True(ada.CanTap(Bet100));
        bob.Taps("GameInvitation/Accept");
        bob.Sees("Nobody is waiting");
    }

    [Fact]
    public void Who_accepts_too_late_while_he_chooses_a_table_can_play_there()
    {
        var (ada, bob) = Friends();
        bob.Becomes(account => account with { Level = 8, RewardedLevel = 8 });
        bob.Taps("Lobby_Main/Play");
        bob.Waits(SceneNames.SelectGameScene);
        bob.Taps($"{SceneNames.SelectGameScene}/Tab1");
        bob.Passes(1);
        Challenges(ada);
        bob.Sees("invites you");
        ada.Presses(Key.Escape);
        ada.Leaves(SceneNames.Reconnect);
        bob.Taps("GameInvitation/Accept");
        bob.Sees("Nobody is waiting");
        bob.Taps("System_Message/Green");

        bob.Taps($"{SceneNames.SelectGameScene}/[Table] Risk : 500/Play");
        bob.Waits(SceneNames.Game, atMost: 20);
        bob.Taps("Game/Roll");
        bob.Passes(3);
        Assert.Equal(GameModelState.Pick, bob.Get<GameModel>(SceneNames.Game).State);
    }

    /// <summary>He has just pressed "Play" when it arrives, and the server hasn't heard of that yet.</summary>
    [Fact]
    public void An_invitation_does_not_lie_over_a_match_that_has_just_been_asked_for()
    {
        var (ada, bob) = Friends();
        bob.Becomes(account => account with { Level = 8, RewardedLevel = 8 });
        bob.Taps("Lobby_Main/Play");
        bob.Waits(SceneNames.SelectGameScene);
        bob.Taps($"{SceneNames.SelectGameScene}/Tab1");
        bob.Passes(1);
        bob.Taps($"{SceneNames.SelectGameScene}/[Table] Risk : 500/Play");
        bob.Game.Run(() => bob.Get<Signals>().Fire(new InvitationToPlayReceivedSignal("room", "Ada", "", 100, bob.Id, clickedNativePush: false)));
        bob.Waits(SceneNames.Game, atMost: 20);
        bob.Passes(1);
        Assert.False(bob.IsSeen("GameInvitation/Accept"));
    }

    [Fact]
    public void Escape_declines_and_leaves_what_lies_below_open()
    {
        var (ada, bob) = Friends();
        bob.Taps("Lobby_Main/Play");
        bob.Waits(SceneNames.SelectGameScene);
        bob.Passes(1);
        Challenges(ada);
        bob.Waits(SceneNames.GameInvitation);
        bob.Presses(Key.Escape);
        bob.Leaves(SceneNames.GameInvitation);
        ada.Sees("No answer", atMost: 2);
        bob.Passes(1);
        Assert.True(bob.CanTap($"{SceneNames.SelectGameScene}/[Table] Duel : 100/Play"));
    }

    [Fact]
    public void When_the_server_is_killed_before_their_match_both_are_told()
    {
        var (ada, bob) = Friends();
        Challenges(ada);
        bob.Taps("GameInvitation/Accept");
        bob.Waits(SceneNames.FindOpponent);
        ada.Waits(SceneNames.FindOpponent);
        _world.RestartsServer();
        ada.Sees("the search ended", atMost: 15);
        bob.Sees("the search ended");
    }

    [Fact]
    public void When_the_server_is_killed_while_his_friend_thinks_about_it_he_does_not_wait_for_nobody()
    {
        var (ada, bob) = Friends();
        Challenges(ada);
        bob.Sees("invites you");
        _world.RestartsServer();
        ada.Sees("the search ended");
        ada.Taps("System_Message/Green");
        ada.Taps(Bet100);
        // The new invitation takes the place of the old one.
        bob.Passes(2);
        bob.Taps("GameInvitation/Accept");
        ada.Waits(SceneNames.Game, atMost: 40);
    }

    [Fact]
    public void Who_starts_the_game_while_his_friend_waits_is_invited()
    {
        var (ada, bob) = Friends();
        bob.Dispose();
        ada.Passes(1);
        Challenges(ada);
        ada.Passes(1);
        bob = _world.Player("Bob").Enters();
        bob.Taps("GameInvitation/Accept");
        bob.Waits(SceneNames.Game, atMost: 40);
        ada.Waits(SceneNames.Game, atMost: 40);
    }

    [Fact]
    public void Who_plays_on_at_once_does_not_read_after_the_next_match_how_the_last_one_was_cut_short()
    {
        var (ada, bob) = Friends();
        Challenges(ada);
        bob.Taps("GameInvitation/Accept");
        bob.Waits(SceneNames.Game, atMost: 40);
        bob.Dispose();
        _world.RestartsServer();
        ada.Sees("cut short", atMost: 20);
        ada.Taps("System_Message/Green");
        ada.Leaves(SceneNames.SystemMessage);
        ada.Passes(1);
        Challenges(ada);
        bob = _world.Player("Bob").Enters();
        bob.Taps("GameInvitation/Accept");
        bob.Waits(SceneNames.Game, atMost: 40);
        bob.Passes(31);
        bob.Taps("Game/Leave");
        bob.Taps($"{SceneNames.Popup_LeaveGame}/Leave");
        bob.Waits(SceneNames.Lobby_Main);
        bob.Passes(5);
        Assert.Equal(2900, Chips(bob));
        Assert.DoesNotContain(bob.Texts(), text => text.Contains("cut short"));
    }

    /// <summary>The lobby has a question of its own for him, and a gift.</summary>
    [Fact]
    public void What_shows_itself_at_the_start_waits_until_the_invitation_is_answered()
    {
        var (ada, bob) = Friends();
        var id = bob.Id;
        bob.Dispose();
        _world.Server.Accounts.Change(id, account => account with
        {
            Duels = account.Duels with { Games = 12 },
            Untold = [new(true, [new("rewards/Gold", "rewards/Gold", 5, Protocol.RewardType.Gold)], [])],
        });
        ada.Passes(1);
        Challenges(ada);
        bob = _world.Player("Bob").Enters();
        bob.Waits(SceneNames.GameInvitation);
        bob.Passes(10);
        Assert.True(bob.CanTap("GameInvitation/Accept"));
        bob.Presses(Key.Escape);
        bob.Taps($"{SceneNames.Popup_ShopRewards}/Ok");
        bob.Waits(SceneNames.Popup_RateUs);
    }

    [Fact]
    public void A_chest_that_was_given_meanwhile_waits_for_the_answer_and_the_match()
    {
        var (ada, bob) = Friends();
        Challenges(ada);
        bob.Sees("invites you");
        bob.Becomes(account => account with { GivenChests = ["wooden"] });
        bob.Passes(8);
        bob.Taps("GameInvitation/Accept");
        bob.Waits(SceneNames.Game, atMost: 40);
        bob.Taps("Game/Leave");
        bob.Taps($"{SceneNames.Popup_LeaveGame}/Leave");
        bob.Waits(SceneNames.ChestOpening);
    }

    [Fact]
    public void Whose_match_goes_on_without_him_is_not_invited_away_from_it()
    {
        var (ada, bob) = Friends();
        bob.Taps("Lobby_Main/Play");
        bob.Finds($"{SceneNames.SelectGameScene}/Info");
        bob.Taps($"{SceneNames.SelectGameScene}/Tabs/Tab1");
        bob.Passes(1);
        bob.Presses(Key.Enter);
        bob.Waits(SceneNames.Game, atMost: 20);
        bob.Passes(2);
        bob.Dispose();
        Challenges(ada);
        ada.Sees("No answer", atMost: 5);
        bob = _world.Player("Bob").Enters();
        bob.Sees("Your game isn’t over yet", atMost: 2);
        Assert.False(bob.IsSeen("GameInvitation/Accept"));
    }

    [Fact]
    public void An_invitation_comes_over_whatever_is_open()
    {
        var (ada, bob) = Friends();
        bob.Taps("Lobby_Main/Friends/Button");
        bob.Taps("Friends/Invite");
        bob.Finds("InviteFriends_Popup/Claim");
        Challenges(ada);
        bob.Taps("GameInvitation/Accept");
        bob.Waits(SceneNames.Game, atMost: 40);
        Assert.False(bob.IsSeen("InviteFriends_Popup/Claim"));
    }

    [Fact]
    public void Who_is_in_a_match_is_not_disturbed_and_the_other_one_knows_at_once()
    {
        var (ada, bob) = Friends();
        ada.Taps("Lobby_Main/Friends/Button");
        ada.Taps(Challenge);
        bob.ChoosesDuel();
        bob.Waits(SceneNames.FindOpponent);
        ada.Taps(Bet100);
        ada.Sees("No answer", atMost: 5);
        Assert.False(bob.IsSeen("GameInvitation/Accept"));

        // The next list says so.
        ada.Taps("System_Message/Green");
        ada.Presses(Key.Escape);
        ada.Leaves(SceneNames.Popup_SelectBet);
        ada.Presses(Key.Escape);
        ada.Waits(SceneNames.Lobby_Main);
        ada.Passes(1);
        ada.Taps("Lobby_Main/Friends/Button");
        ada.Sees("Playing");
        Assert.False(ada.CanTap(Challenge));

        // She needn't open it again to see that he is free.
        bob.Presses(Key.Escape);
        bob.Leaves(SceneNames.FindOpponent);
        ada.Passes(12);
        Assert.True(ada.CanTap(Challenge));
    }

    [Theory]
    [InlineData("leaves")]
    [InlineData("closes the game")]
    public void The_host_is_gone_when_the_friend_accepts(string how)
    {
        var (ada, bob) = Friends();
        Challenges(ada);
        bob.Sees("invites you");
        if (how == "closes the game")
            ada.Dispose();
        else
            ada.Get<Components.ConnectionManagement.IConnectionTasks>().JoinLobby();
        bob.Passes(how == "leaves" ? 1 : 29);
        // His place is kept for half a minute when he has closed the game, for he might come back.
        bob.Taps("GameInvitation/Accept");
        bob.Sees("Nobody is waiting");
        bob.Taps("System_Message/Green");
        bob.Taps("Lobby_Main/Play");
        bob.Waits(SceneNames.SelectGameScene);
        Assert.Equal(3000, Chips(bob));
    }

    [Fact]
    public void A_lost_connection_comes_back_in_time()
    {
        var (ada, bob) = Friends();
        Challenges(ada);
        bob.Sees("invites you");
        _world.Breaks();
        ada.Passes(4);
        ada.Sees("Waiting for your friend");
        bob.Taps("GameInvitation/Accept");
        ada.Waits(SceneNames.Game, atMost: 40);
        bob.Waits(SceneNames.Game, atMost: 40);
    }

    [Fact]
    public void Who_waits_without_a_connection_does_not_read_that_his_friend_did_not_come()
    {
        var (ada, bob) = Friends();
        Challenges(ada);
        bob.Sees("invites you");
        _world.IsDown = true;
        _world.Breaks();
        ada.Sees("the search ended", atMost: 40);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_accepts_or_challenges_without_a_connection_reads_that_there_is_none(bool accepts)
    {
        var (ada, bob) = Friends();
        ada.Taps("Lobby_Main/Friends/Button");
        ada.Taps(Challenge);
        ada.Finds(Bet100);
        if (accepts)
        {
            ada.Taps(Bet100);
            bob.Sees("invites you");
        }
        _world.IsDown = true;
        _world.Breaks();
        ada.Passes(7);
        var player = accepts ? bob : ada;
        player.Taps(accepts ? "GameInvitation/Accept" : Bet100);
        player.Passes(20);
        player.Sees("We can’t reach the server", atMost: 0.1);

        _world.IsDown = false;
        player.Taps("System_Message/Green");
        player.Finds("Lobby_Main/Play");
    }

    [Fact]
    public void Who_was_cut_off_on_the_way_to_the_table_is_asked_again_if_his_friend_still_waits()
    {
        var (ada, bob) = Friends();
        Challenges(ada);
        bob.Taps("GameInvitation/Accept");
        _world.IsDown = true;
        _world.Breaks();
        bob.Passes(12);
        _world.IsDown = false;
        bob.Waits(SceneNames.Lobby_Main, atMost: 10);
        bob.Taps("GameInvitation/Accept");
        ada.Waits(SceneNames.Game, atMost: 40);
        bob.Waits(SceneNames.Game, atMost: 40);
    }

    /// <param name="before">So many seconds later the next one is there.</param>
    [Theory]
    [InlineData("Accept", 0.2)]
    [InlineData("Accept", 0.02)]
    [InlineData("Decline", 0.05)]
    public void Who_answers_a_challenge_that_was_just_withdrawn_sees_the_next_one(string answer, double before)
    {
        _world.Lag = 0.2;
        var (ada, bob) = Friends();
        Challenges(ada);
        bob.Finds($"GameInvitation/{answer}");
        ada.Presses(Key.Escape);
        ada.Taps(Bet100);
        ada.Sees("Waiting for your friend");
        bob.Passes(2 * _world.Lag - before);
        Assert.True(bob.Hits($"GameInvitation/{answer}"));
        bob.Passes(1);
        bob.Taps("GameInvitation/Accept");
        foreach (var player in new[] { ada, bob })
            player.Waits(SceneNames.Game, atMost: 20);
        Assert.Equal((2900, 2900), (Chips(ada), Chips(bob)));
    }

    /// <summary>It comes by itself, and so under a pointer or an Enter that is meant for something else.</summary>
    /// <param name="key">None for clicks.</param>
    /// <param name="presses">How many seconds after it has come into sight.</param>
    [Theory]
    [InlineData(Key.None, 0.3, 0.55)]
    [InlineData(Key.Enter, 0.55)]
    [InlineData(Key.Enter, 0.4, 0.8, 1.2)]
    public void Nobody_accepts_a_challenge_that_he_has_not_seen_yet(Key key, params double[] presses)
    {
        var (ada, bob) = Friends();
        Challenges(ada);
        var accept = bob.Visible("GameInvitation/Accept");
        var begin = bob.Now;
        foreach (var press in presses)
        {
            bob.Passes(begin + press - bob.Now);
            Presses();
        }
        bob.Passes(0.7);
        Assert.True(bob.CanTap("GameInvitation/Accept"));
        Presses();
        bob.Leaves(SceneNames.GameInvitation);
        bob.Waits(SceneNames.Game, atMost: 20);

        void Presses()
        {
            if (key == Key.None)
                bob.Clicks(bob.PixelOf(accept));
            else
                bob.Presses(key);
        }
    }

    /// <summary>He was gone too long for the table, and not long enough for the login screen.</summary>
    [Fact]
    public void Who_was_cut_off_for_a_moment_when_he_accepted_can_go_on_in_the_lobby()
    {
        var (ada, bob) = Friends();
        Challenges(ada);
        bob.Sees("invites you");
        _world.IsSilent = true;
        bob.Taps("GameInvitation/Accept");
        bob.Passes(14);
        _world.Breaks();
        _world.IsSilent = false;
        bob.Passes(20);
        bob.Taps("GameInvitation/Decline");
        bob.Taps("Lobby_Main/Play");
        bob.Waits(SceneNames.SelectGameScene);
    }

    [Fact]
    public void Who_accepts_while_his_line_is_silent_sits_at_the_table_with_his_own_face()
    {
        var (ada, bob) = Friends();
        Challenges(ada);
        bob.Finds("GameInvitation/Accept");
        bob.Line.IsSilent = true;
        bob.Taps("GameInvitation/Accept");
        bob.Passes(1);
        bob.Line.Breaks();
        bob.Line.IsSilent = false;
        foreach (var player in new[] { ada, bob })
            player.Waits(SceneNames.Game, atMost: 20);
        Assert.IsType<Photo>(bob.Visible("Game/LocalPlayer/Picture/Inside/Picture").Get<Image>()!.Sprite);
    }

    [Fact]
    public void Both_challenge_each_other_at_once()
    {
        var (ada, bob) = Friends();
        foreach (var player in new[] { ada, bob })
        {
            player.Taps("Lobby_Main/Friends/Button");
            player.Taps(Challenge);
            player.Finds(Bet100);
        }
        ada.Taps(Bet100);
        bob.Taps(Bet100);
        var (host, guest) = ada.Now >= 0 && Waits(ada) ? (ada, bob) : (bob, ada);
        guest.Taps("System_Message/Green");
        guest.Taps("GameInvitation/Accept");
        host.Waits(SceneNames.Game, atMost: 40);
        guest.Waits(SceneNames.Game, atMost: 40);

        bool Waits(TestPlayer player)
        {
            player.Passes(5);
            return player.IsSeen("Reconnect/Message");
        }
    }

    [Fact]
    public void Where_somebody_leaves_before_the_match_both_are_home_again()
    {
        var (ada, bob) = Friends();
        Challenges(ada);
        bob.Taps("GameInvitation/Accept");
        bob.Waits(SceneNames.FindOpponent);
        bob.Taps("Find_Opponent/Leave");
        ada.Sees("No answer");
        ada.Taps("System_Message/Green");
        ada.Waits(SceneNames.Lobby_Main);
        ada.Passes(1);
        Assert.True(ada.CanTap("Lobby_Main/Play"));
        bob.Passes(3);
        Assert.Equal((3000, 3000), (Chips(ada), Chips(bob)));
    }

    [Fact]
    public void A_friend_is_removed_after_a_question()
    {
        var (ada, bob) = Friends();
        ada.Taps("Lobby_Main/Friends/Button");
        ada.Taps("Friends/Friends/Sheet/Person/Remove");
        ada.Sees($"Player {bob.Id} will leave your list");
        ada.Taps("System_Message/Green");
        ada.Leaves(SceneNames.SystemMessage);
        ada.Taps("Friends/Friends/Sheet/Person/Remove");
        ada.Taps("System_Message/Orange");
        ada.Sees("No friends here yet");
        ada.Passes(1);
        Assert.Empty(bob.Account.Friends.All);
    }

    [Fact]
    public void Five_hundred_friends()
    {
        var ada = _world.Player("Ada").Enters();
        var friends = Enumerable.Range(0, 500).Select(number => _world.Server.Accounts.Enter(Identity.Guest($"{number}"), $"{number:000} <b>{{0}}\\ Ж猫").Id).ToList();
        ada.Becomes(one => one with { Friends = one.Friends with { All = friends } });
        ada.Taps("Lobby_Main/Friends/Button");
        ada.Sees("002 <b>{0}\\ Ж猫");
        for (var page = 1; page < 17; page++)
        {
            for (var i = 0; i < 60 && !ada.CanTap("Friends/Friends/More"); i++)
                ada.Turns("Friends/People", -20);
            ada.Taps("Friends/Friends/More");
            ada.Passes(0.5);
        }
        for (var i = 0; i < 30; i++)
            ada.Turns("Friends/People", -20);
        ada.Sees("499 <b>");
        Assert.False(ada.IsSeen("Friends/Friends/More"));
    }

    private (TestPlayer Ada, TestPlayer Bob) Friends()
    {
        var (ada, bob) = (_world.Player("Ada").Enters(), _world.Player("Bob").Enters());
        _world.Server.Accounts.ChangeBoth(ada.Id, bob.Id, (player, id) => player with { Friends = player.Friends.With(id) });
        return (ada, bob);
    }

    private static void Challenges(TestPlayer player)
    {
        player.Taps("Lobby_Main/Friends/Button");
        player.Taps(Challenge);
        player.Taps(Bet100);
    }

    private int Chips(TestPlayer player) => player.Account.Chips;
}
