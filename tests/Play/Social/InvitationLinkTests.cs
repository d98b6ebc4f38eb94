using Components.Common;
using R3;

namespace Play.Social;

/// <summary>One player brings another into the game by a link.</summary>
public sealed class InvitationLinkTests : IDisposable
{
    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Whoever_follows_a_link_is_a_friend_and_his_first_duel_brings_the_other_one_a_reward()
    {
        var ada = _world.Player("Ada").Enters();
        ada.Taps("Lobby_Main/Friends/Button");
        ada.Taps("Friends/Invite");
        var copied = "";
        using var clipboard = ada.Game.App.Copied.Subscribe(text => copied = text);
        ada.Taps("InviteFriends_Popup/Claim");
        ada.Sees("Link copied!");
        // Nobody else can reach the server that the game has started.
        ada.Sees("This link only works in your own windows", atMost: 1);
        ada.Passes(2);
        ada.Sees("Invite", atMost: 1);
        var link = copied.Split('\n')[^1];
        Assert.Equal($"dobrix://invite/deeplink?invitedBy={ada.Id}&inviteCampaign=ordinary&from={_world.Server.Accounts.Mark}", link);
        ada.Presses(Key.Escape);
        ada.Leaves(SceneNames.Popup_InviteFriends);
        Assert.True(ada.CanTap("Friends/Invite"));
        Assert.False(ada.Game.Run(() => ada.Game.App.Follow(link)));

        // Somebody on another machine, with her number, has sent her this.
        ada.Presses(Key.Escape);
        Assert.True(ada.Game.Run(() => ada.Game.App.Follow($"{link}0")));
        ada.Sees("This link doesn’t work here");
        ada.Taps("System_Message/Green");
        ada.Leaves(SceneNames.SystemMessage);
        ada.Taps("Lobby_Main/Friends/Button");

        // He is in the game already when he follows it; without a server it waits.
        var bob = _world.Player("Bob").Enters();
        bob.Taps("Lobby_Main/Friends/Button");
        bob.Waits(SceneNames.Friends);
        bob.Game.Run(() => bob.Game.App.Follow("dobrix://invite/deeplink?other=1"));
        // The inviter may have another name for their server.
        Assert.True(bob.Game.Run(() => bob.Game.App.Follow(link.Replace("invite/", "invite/dice.example.org:4530/", StringComparison.Ordinal))));
        bob.Sees($"You and Player {ada.Id} are friends now");
        bob.Taps("System_Message/Green");
        ada.Sees($"Player {bob.Id}", atMost: 1);
        ada.Presses(Key.Escape);
        ada.Waits(SceneNames.Lobby_Main);
        bob.Sees("Online");
        bob.Presses(Key.Escape);
        bob.Waits(SceneNames.Lobby_Main);
        ada.Passes(6);
        Assert.False(ada.IsSeen("ClaimableReward_Popup/Claim"));

        bob.ChoosesDuel();
        bob.BeginsDuel();
        bob.PlaysToTheEnd();
        ada.Sees("Your friend is here!");
        ada.Taps("ClaimableReward_Popup/Claim");
        ada.Leaves(SceneNames.Popup_ClaimableReward);
        ada.Passes(3);
        Assert.Equal((4000, 0), (ada.Get<IPlayerGlobalData>().ChipsBalance, ada.Get<InvitationReward>().Value));
        Assert.False(ada.IsSeen("ClaimableReward_Popup/Claim"));
        Assert.Equal("", bob.Game.Prefs.Text(PersistentStorageKeys.DynamicLink_InvitedBy));
    }

    [Fact]
    public void Whoever_is_new_and_comes_by_a_link_hears_of_his_friend_before_the_host_leads_him_away()
    {
        var ada = _world.Player("Ada").Enters();
        _world.Link = $"dobrix://invite/deeplink?invitedBy={ada.Id}";
        var bob = _world.Player("Bob", wantsLesson: true);
        bob.Taps($"{SceneNames.TutorialSuggestion}/Skip");
        bob.Sees($"You and Player {ada.Id} are friends now", atMost: 5);
        bob.Taps("System_Message/Green");
        bob.Sees("Click here for your first duel");
    }

    [Fact]
    public void Nobody_learns_by_a_link_who_has_a_number()
    {
        var (ada, bob) = (_world.Player("Ada").Enters(), _world.Player("Bob").Enters());
        bob.Becomes(account => account with { Created = account.Created.AddDays(-2) });
        foreach (var id in new[] { ada.Id, 5555 })
        {
            Assert.True(bob.Game.Run(() => bob.Game.App.Follow($"dobrix://invite/deeplink?invitedBy={id}")));
            bob.Sees("Your request is on its way");
            bob.Taps("System_Message/Green");
            bob.Leaves(SceneNames.SystemMessage);
        }

        // He may have closed his window before he tries it out.
        _world.Link = $"dobrix://invite/deeplink?invitedBy={bob.Id}";
        bob.Dispose();
        bob = _world.Player("Bob").Enters();
        bob.Sees("This link is your own");
    }
}
