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
        var ada = Comes("Ada");
        ada.Taps("Lobby_Main/Friends/Button");
        ada.Taps("Friends/Invite");
        var copied = "";
        using var clipboard = ada.Game.App.Copied.Subscribe(text => copied = text);
        ada.Taps("InviteFriends_Popup/Claim");
        ada.Sees("Link copied!");
        ada.Passes(2);
        ada.Sees("Invite", atMost: 1);
        var link = copied.Split('\n')[^1];
        Assert.Equal($"dobrix://invite/deeplink?invitedBy={ada.Get<IPlayerGlobalData>().PlayerId}&inviteCampaign=ordinary", link);
        ada.Presses(Key.Escape);
        ada.Leaves(SceneNames.Popup_InviteFriends);
        Assert.True(ada.CanTap("Friends/Invite"));
        Assert.False(ada.Game.Run(() => ada.Game.App.Follow(link)));

        // He is in the game already when he follows it; without a server it waits.
        var bob = Comes("Bob");
        bob.Game.Run(() => bob.Game.App.Follow("dobrix://invite/deeplink?other=1"));
        bob.Game.Run(() => bob.Game.App.Follow(link));
        bob.Sees($"You and Player {ada.Get<IPlayerGlobalData>().PlayerId} are friends now");
        bob.Taps("System_Message/Green");
        ada.Sees($"Player {bob.Get<IPlayerGlobalData>().PlayerId}", atMost: 1);
        ada.Presses(Key.Escape);
        ada.Waits(SceneNames.Lobby_Main);
        bob.Taps("Lobby_Main/Friends/Button");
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
    public void Nobody_learns_by_a_link_who_has_a_number()
    {
        var (ada, bob) = (Comes("Ada"), Comes("Bob"));
        _world.Changes(bob, account => account with { Created = account.Created.AddDays(-2) });
        foreach (var id in new[] { ada.Get<IPlayerGlobalData>().PlayerId, 5555 })
        {
            Assert.True(bob.Game.Run(() => bob.Game.App.Follow($"dobrix://invite/deeplink?invitedBy={id}")));
            bob.Sees("Your request is on its way");
            bob.Taps("System_Message/Green");
            bob.Leaves(SceneNames.SystemMessage);
        }

        // He may have closed his window before he tries it out.
        _world.Link = $"dobrix://invite/deeplink?invitedBy={bob.Get<IPlayerGlobalData>().PlayerId}";
        bob.Dispose();
        bob = _world.ComesBack("Bob");
        bob.Sees("This link is your own");
    }

    private TestPlayer Comes(string name)
    {
        var player = _world.Player(name);
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(6);
        return player;
    }
}
