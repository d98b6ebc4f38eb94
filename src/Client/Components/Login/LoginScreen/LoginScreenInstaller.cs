namespace Components.LoginScreen;

public sealed class LoginScreenInstaller(LogoView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<LoginScreenModel>();
        bind.Single<LoginScreenPresenter>().AsInterfaces();

        bind.Signal<LoginAsGuestSignal>();
        bind.Signal<LoginWithFacebookSignal>();
        bind.Signal<LoginWithVkSignal>();
        bind.Signal<LoginWithAppleSignal>();
        bind.Signal<LoginWithGooglePlayGamesSignal>();
        bind.Install<LoginFlowInstaller>();

        bind.On<SceneActivatedSignal>().Here().Does(container =>
        {
            container.Signals.Fire(ChangeLobbyBlurSignal.Normal);
            container.Signals.Fire(SetActiveLobbyAnimationSignal.Disabled);
        });
    }
}
