using Components.Analytics;
using Components.SocialManagement;

namespace Components.LoginScreen;

/// <summary>What the login screen does: it finds out who plays, connects, and goes on into the lobby.</summary>
public sealed class LoginFlowInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<ConnectToLobbyAfterLoginCommand>();
        bind.Single<CheckIfUserLoggedInCommand>();
        bind.Single<ConnectToLobbyAfterCheckIfUserLoggedInChain>();
        bind.Single<TryReconnectingCommand>();
        bind.Single<LoginScreenAuthenticationCommand>();

        bind.On<SceneActivatedSignal>().Here().Runs<ConnectToLobbyAfterCheckIfUserLoggedInChain>();
        bind.On<SceneActivatedSignal>().Here().Runs<TryReconnectingCommand>();

        bind.On<LoginCompletedSignal>().Runs<ConnectToLobbyAfterLoginCommand>();
        bind.On<LoginAsGuestSignal>().Runs<ConnectToLobbyAfterLoginCommand>();
        bind.On<LoginAsGuestSignal>().Calls<IAnalyticEvents>((analytics, _) => analytics.Login("Guest", true));
        SignsIn<LoginWithFacebookSignal>(bind, AuthType.FB);
        SignsIn<LoginWithVkSignal>(bind, AuthType.VK);
        SignsIn<LoginWithAppleSignal>(bind, AuthType.Apple);
        SignsIn<LoginWithGooglePlayGamesSignal>(bind, AuthType.GPGS);
        bind.On<GetUserInfoFailedSignal>().Calls<LoginScreenAuthenticationCommand>((command, _) => command.Run(false));

        bind.On<SystemMessageConfigurationSignal>()
            .When(message => message.SystemMessageType == SystemMessageConfigurationSignal.Type.ForceUpdate)
            .Calls<IConnectionTasks>((connection, _) => connection.Disconnect());
        bind.On<TryReconnectingAgain>().Runs<TryReconnectingCommand>();
        // Another message may have taken the place of the one that lets him try again.
        bind.On<SceneDeactivatedSignal>().About(SceneNames.SystemMessage).Does(TryAgain);

        bind.Single<MoveToLobbyCommand>();
        bind.Single<RequestSetupCommand>();
        bind.Single<WaitForSetupCommand>();
        bind.Single<MoveToLobbyChain>();
        bind.Single<OnNetworkMasterEventRunner<MoveToLobbyChain>>().AsInterfaces().With(NetworkCodes.Master.Info);
        bind.Hears<SetupRemoteAssetsServerCommand>();

        bind.On<LostConnectionSignal>().Calls<LoginScreenModel>((model, _) => model.LostConnection = true);
        bind.On<LostConnectionSignal>().Runs<TryReconnectingCommand>();
        bind.On<RestoredConnectionSignal>().Calls<LoginScreenModel>((model, _) => model.LostConnection = false);
    }

    private static void TryAgain(Container container)
    {
        if (container.Get<SceneTransitionController>().IsInSight(SceneNames.LoginScreen))
            container.Get<TryReconnectingCommand>().Run();
    }

    private static void SignsIn<T>(Bindings bind, AuthType service)
    {
        bind.On<T>().Calls<ISocialManager>((social, _) => social.Login(service));
        bind.On<T>().Calls<LoginScreenAuthenticationCommand>((command, _) => command.Run(true));
    }
}
