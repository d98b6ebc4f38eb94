using Components.Chat;

namespace Play.Social;

/// <summary>Two strangers at one table: what they say to each other, and how they become friends.</summary>
public sealed class TalkTests : IDisposable
{
    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = null });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void They_talk_and_become_friends()
    {
        var (ada, bob) = _world.Player("Ada").Meets(_world.Player("Bob"));
        ada.Taps("Game/Talk");
        ada.Taps("Game/Chat/Tabs/Tab1");
        ada.Taps("Game/Phrases/Content/Phrase[0]");
        bob.Sees("Ahoy!", atMost: 1);
        Assert.True(ada.IsSeen("Game/OwnWords/Said/Text"));

        // A moment later nothing more is sent.
        ada.Passes(0.3);
        ada.Taps("Game/Talk");
        Assert.True(ada.IsSeen("Game/Chat/Tabs"));
        Assert.False(ada.CanTap("Game/Phrases/Content/Phrase[1]"));
        ada.Presses(Key.Escape);
        ada.Passes(4);
        Assert.False(bob.IsSeen("Game/OpponentsWords/Said/Text"));

        bob.Taps("Game/Talk");
        bob.Taps("Game/Emoji/Content/Face[2]");
        ada.Passes(1);
        Assert.True(ada.IsSeen("Game/OpponentsWords/Said/Face"));

        ada.Taps("Game/OpponentPanel");
        ada.Sees("Playing since");
        ada.Taps("Game/OpponentInfo/AddFriend");
        ada.Finds("AddFriend_Popup/Yes");
        ada.Presses(Key.Escape);
        ada.Leaves(SceneNames.AddFriendPopup);
        ada.Taps("Game/OpponentInfo/AddFriend");
        ada.Taps("AddFriend_Popup/Yes");
        ada.Leaves(SceneNames.AddFriendPopup);
        ada.Sees("Request sent");
        ada.Presses(Key.Escape);
        ada.Passes(1);
        Assert.False(ada.IsSeen("Game/OpponentInfo"));

        // The other one asks too, and so they are friends.
        bob.Taps("Game/OpponentPanel");
        bob.Taps("Game/OpponentInfo/AddFriend");
        bob.Taps("AddFriend_Popup/Yes");
        bob.Passes(1);
        Assert.Equal([bob.Id], ada.Account.Friends.All);
        bob.Sees("Your friend");
        ada.Taps("Game/OpponentPanel");
        ada.Sees("Your friend");

        // Whoever stays alone is led to the result, where there is nobody left to ask.
        bob.Game.Run(() => bob.Get<Signals>(SceneNames.Game).Fire(new LeaveGameSignal()));
        ada.Waits(SceneNames.GameOver_DuelGame, atMost: 30);
        ada.Passes(5);
        Assert.False(ada.IsSeen("GameOver_DuelGame_Redesign/AddFriend"));
    }

    [Fact]
    public void What_was_won_can_be_said_at_the_next_table()
    {
        var (ada, bob) = _world.Player("Ada", account => account with { ChatItems = ["chat/season_01", "emoji/season_01_a"] }).Meets(_world.Player("Bob"));
        Assert.Equal(22, ada.Get<LocalChatSetup>().Items.Value.Count);
        ada.Taps("Game/Talk");
        ada.Taps("Game/Chat/Tabs/Tab1");
        ada.Turns("Game/Chat/Phrases", -20);
        ada.Taps("Game/Phrases/Content/Phrase[8]");
        bob.Sees("Fair winds!");
    }

    [Fact]
    public void A_player_run_by_the_server_can_be_looked_at_but_not_asked()
    {
        using var world = new World();
        var player = world.Player().Enters(SceneNames.Game);
        player.Taps("Game/OpponentPanel");
        player.Sees("Duels won");
        Assert.False(player.IsSeen("Game/OpponentInfo/AddFriend"));
        player.Taps("Game/OpponentPanel");
        player.PlaysToTheEnd();
        player.Passes(5);
        Assert.False(player.IsSeen("GameOver_DuelGame_Redesign/AddFriend"));
    }
}
