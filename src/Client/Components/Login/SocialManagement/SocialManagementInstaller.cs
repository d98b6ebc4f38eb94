using Components.Analytics;
using Components.LoginScreen;

namespace Components.SocialManagement;

/// <summary>Who the player is, and the services by which he can say so.</summary>
public sealed class SocialManagementInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<SignInSheet>();
        foreach (var service in (AuthType[])[AuthType.FB, AuthType.VK, AuthType.Apple, AuthType.GPGS])
            bind.Single<ISocialAdapter, TestAccountAdapter>().With(service);
        bind.Single<SocialManager>().AsAll();
        bind.Single<SocialCallbacksListener>().AsInterfaces();
        bind.Single(container => UserInfo.Load(container.Get<IRepository>()));
        bind.Single<HandleGotUserInfoCommand>();
        bind.Single<UnbindUserInfoCommand>();
        bind.Single<MoveToLoginScreenAfterLogoutCommand>();
        bind.Single<MoveToLoginScreenAfterLogoutChain>();
        bind.Single<MoveToLoginScreenAfterLanguageSetCommand>();
        bind.Signal<LoginCompletedSignal>();
        bind.Signal<LogoutSignal>();
        bind.Signal<GotUserFriendsSignal>();
        // They show what they know until the server has answered.
        bind.On<PlayerLeftSignal>().Calls<SceneTransitionController>((scenes, _) =>
        {
            foreach (var screen in (string[])[SceneNames.Friends, SceneNames.Collection, SceneNames.Profile])
                scenes.UnloadWhenHidden(screen);
        });
        bind.Signal<GotUserInfoSignal>().Calls<HandleGotUserInfoCommand>((command, got) => command.Run(got));
        bind.Signal<GetUserInfoFailedSignal>()
            .Calls<Signals>((signals, failed) =>
            {
                if (!failed.isCalledOff)
                    signals.Fire(SystemMessageConfigurationSignal.Warning);
            })
            .Calls<IAnalyticEvents>((analytics, failed) => analytics.Login($"{(AuthType)failed.authType}", false));
    }
}
