using Components.ConnectionManagement;
using Components.InviteFriends;
using Core;
using Engine;
using Kit;
using Protocol;
using Protocol.Realtime;
using Message = Core.SystemMessageConfigurationSignal;

namespace Pictures;

internal static class SystemMessageStates
{
    public static readonly SceneStates States = new(SceneNames.SystemMessage,
        ("leave-match", studio => Show(studio, Message.LeaveMatch)),
        ("warning", studio => Show(studio, Message.Warning)),
        ("no-connection", studio => Show(studio, Message.NoInternetConnection)),
        ("server-full", studio => Show(studio, Message.NoInternetConnection with { MessageText = Captions.Message.ServerFull })),
        ("server-silent", studio => Tell(studio, new ClientOptions { RenewServer = () => { } })),
        ("other-key", studio => Tell(studio, ServerTrouble.AnotherKey)),
        ("server-too-old", studio => Tell(studio, ServerTrouble.TooOld)),
        ("account-from-copy", studio => Show(studio, Message.GetWarning(Captions.Message.AccountFromCopy, Message.Type.Warning))),
        ("match-waits", studio => Show(studio, Message.GetWarning(Captions.Message.MatchWaits, Message.Type.Warning) with { GreenButtonText = Captions.Message.KeepPlaying })),
        ("match-lost", studio => Show(studio, Message.GetWarning(Captions.Message.MatchLost, Message.Type.Warning) with { TitleText = Captions.Over.Loser, MessageInsertion = 5000 })),
        ("match-won", studio => Show(studio, Message.GetWarning(Captions.Message.MatchWon, Message.Type.Congratulations) with { TitleText = Captions.Over.Winner, MessageInsertion = 9500 })),
        ("stake-back", studio => Show(studio, Message.GetWarning(Captions.Message.StakeBack, Message.Type.Warning))),
        ("force-update", studio => Show(studio, Message.ForceUpdate)),
        ("server-older", studio => Show(studio, Message.NoInternetConnection with
        {
            TitleText = Captions.Message.ServerTitle,
            MessageText = Captions.Message.ServerOlder,
            IsOrangeButtonActive = true,
            OrangeButtonText = Captions.Message.PlayHere,
        })),
        ("update-by-hand", studio => Show(studio, Message.UpdateByHand)),
        ("buy-gold", studio => Show(studio, Message.InstantBuyGold)),
        ("buy-chips", studio => Show(studio, Message.InstantBuyChips)),
        ("chips-at-home", studio => Show(studio, Message.ChipsAtHome)),
        ("buy-power-dice", studio => Show(studio, Message.InstantBuyPowerDice)),
        ("buy-vip-points", studio => Show(studio, () => Message.BuyVipPoints(150, 90, null, null))),
        ("leave-season", studio => Show(studio, Message.LeaveBattlePassSeason)),
        ("account-deletion", studio => Show(studio, Message.AccountDeletion)),
        ("free-reward", studio => Show(studio, () => Message.GetFreeReward(RewardType.Chips, 500))),
        ("remove-friend", studio => Show(studio, Message.GetRemoveFriend("Captain Marmalade"))),
        ("update-lots", studio => Show(studio, Message.GetUpdateLots(25))),
        ("new-friend", studio => Show(studio, Message.GetInvitation(Captions.Invite.FriendsTitle, Captions.Invite.Friends) with { MessageInsertion = "Captain Marmalade" })),
        ("friend-asked", studio => Show(studio, Message.GetInvitation(Captions.Invite.AskedTitle, Captions.Invite.Asked))),
        ("own-link", studio => Show(studio, Message.GetInvitation(Captions.Invite.OwnTitle, Captions.Invite.Own))),
        ("link-not-here", studio => Show(studio, Message.GetInvitation(Captions.Invite.NotHereTitle, Captions.Invite.NotHere))),
        ("another-server", studio => AskAboutServer(studio, "dobrix://invite")),
        ("known-server", studio => AskAboutServer(studio, "")));

    private static void AskAboutServer(Studio studio, string link)
    {
        var options = new ClientOptions { Elsewhere = ServerAddress.Read("a-rather-long-name-of-a-server.somewhere.in-the-harbour.example.org:5000"), Link = link };
        studio.Run(new StrangeServer(options, studio.Get<Signals>(), studio.Get<App>()).Ask);
        studio.Passes(0.6);
    }

    private static void Tell(Studio studio, ServerTrouble trouble) => Tell(studio, new ClientOptions { Trouble = () => trouble });

    private static void Tell(Studio studio, ClientOptions options)
    {
        var message = new TellNoConnection(options, studio.Get<RealtimeClient>(), studio.Get<SceneTransitionController>(), studio.Get<Signals>());
        studio.Run(message.Tell);
        studio.Passes(0.6);
    }

    private static void Show(Studio studio, Message message) => Show(studio, () => message);

    private static void Show(Studio studio, Func<Message> message)
    {
        studio.Fire(message);
        studio.Passes(0.6);
    }
}
