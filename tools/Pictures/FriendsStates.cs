using Components.Friends;
using Components.GameServices;
using Components.GameVsFriend;
using Components.Common;
using Core;
using Protocol.Lobby;
using static Protocol.Lobby.FriendRelationType;
using static Protocol.Lobby.FriendStatusType;

namespace Pictures;

/// <summary>The player's friends, and how they get to one table.</summary>
internal static class FriendsStates
{
    private static readonly (string Name, string Avatar, int Stars, FriendStatusType Status)[] _people =
    [
        ("Marmalade", "fox", 22, Online), ("Teddy", "bear", 14, Online), ("Professor", "owl", 66, Busy), ("Clover", "rabbit", 38, Offline),
        ("Splash", "frog", 45, Offline), ("Cloudy", "sheep", 75, Offline), ("Капитан Длинная Борода", "walrus", 3, Offline),
    ];

    public static readonly SceneStates Friends = new(SceneNames.Friends,
        ("friends", studio => Open(studio, friends: 6, requests: 3)),
        ("many", studio => Open(studio, friends: 7, requests: 0, total: 40)),
        ("opponents", studio => Open(studio, friends: 0, requests: 0, opponents: 7, tab: FriendsCategoryType.Opponents)),
        ("nobody", studio => Open(studio, friends: 0, requests: 0)));

    public static readonly SceneStates Bets = new(SceneNames.Popup_SelectBet, ("bets", studio => Over(studio, SceneNames.Popup_SelectBet)));

    public static readonly SceneStates Invite = new(SceneNames.Popup_InviteFriends,
        ("invite", studio => Over(studio, SceneNames.Popup_InviteFriends)),
        // Nobody elsewhere can follow it.
        ("copied", studio =>
        {
            Over(studio, SceneNames.Popup_InviteFriends);
            studio.Press(SceneNames.Popup_InviteFriends, "Claim");
            studio.Passes(0.5);
        }));

    public static readonly SceneStates Invitation = new(SceneNames.GameInvitation, ("invitation", studio =>
    {
        ServerNews.Tell(studio);
        LobbyStates.Enter(studio);
        studio.Run(() => studio.Get<GameVsFriendJoining>().Invitation.Value =
            new InvitationToPlayReceivedSignal("room", "Marmalade", Avatar("fox"), 500, 1001, clickedNativePush: false));
        studio.Opens(SceneNames.GameInvitation);
        studio.Passes(10);
    }));

    public static readonly SceneStates Newcomer = new(SceneNames.Popup_ClaimableReward, ("newcomer", studio =>
    {
        LobbyStates.Enter(studio);
        studio.Run(() => studio.Get<InvitationReward>().Value = 1000);
        studio.Opens(SceneNames.Popup_ClaimableReward);
        studio.Passes(1);
    }));

    public static readonly SceneStates AddFriend = new(SceneNames.AddFriendPopup, ("add-friend", studio =>
    {
        GameStates.Sit(studio);
        studio.Run(() => studio.Get<IntermediatePlayersInfo>().Opponent.Name = "Marmalade");
        studio.Opens(SceneNames.AddFriendPopup);
        studio.Passes(1);
    }));

    private static void Open(Studio studio, int friends, int requests, int opponents = 0, int total = 0, FriendsCategoryType tab = FriendsCategoryType.Friends)
    {
        ServerNews.Tell(studio);
        LobbyStates.Enter(studio);
        studio.Fire(SceneNames.Lobby_Main, new FriendsSignal());
        studio.Passes(1);
        studio.Run(() =>
        {
            var data = studio.Get<FriendsData>(SceneNames.Friends);
            data.IsRequesting.Value = false;
            data.Friends.Begin(People(friends, Friendship), Math.Max(friends, total));
            data.Requests.Begin(People(requests, FriendRequest), requests);
            data.Opponents.Begin(People(opponents, RecentOpponent), opponents);
            studio.Get<FriendsScreen>(SceneNames.Friends).Tabs.Selected.Value = (int)tab;
        });
        studio.Passes(1.5);
    }

    private static void Over(Studio studio, string popup)
    {
        Open(studio, friends: 6, requests: 3);
        studio.Opens(popup);
        studio.Passes(1);
    }

    private static Person[] People(int count, FriendRelationType relation) =>
        [.. _people.Take(count).Select((one, index) => new Person(index + 1, one.Name, Avatar(one.Avatar), false, one.Stars, one.Status, relation))];

    private static string Avatar(string name) => $"{AssetFolder.Address}/avatars/{name}.png";
}
