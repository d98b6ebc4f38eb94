namespace Components.InviteFriends;

/// <summary>Links by which players bring their friends into the game: sent from here, and followed to here.</summary>
public sealed class AppServicesInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<Sharing>();
        bind.Single<StartSendingInvitationCommand>();
        bind.On<ShareInvitationLinkSignal>().Runs<StartSendingInvitationCommand>();

        bind.Single<InvitationLinks>();
        bind.Single<FollowedInvitation>().AsAll();
        bind.On<PlayerLeftSignal>().Calls<FollowedInvitation>((followed, _) => followed.Hear(null));
        bind.Single<DynamicLinksController>().AsInterfaces();
        bind.Single<DynamicLinkPoster>().AsAll();
        bind.On<SceneActivatedSignal>().About(SceneNames.Lobby_Main).Calls<DynamicLinkPoster>((poster, _) => poster.SendSavedLinks());

        bind.Single<IEventAction, ShowInvitationRewardCommand>();

        // The message box is ready, and hidden for the first time.
        bind.Single<StrangeServer>();
        bind.On<SceneDeactivatedSignal>().About(SceneNames.SystemMessage).Calls<StrangeServer>((server, _) => server.Ask());
    }
}
