namespace Components.Lobby;

public sealed class LanguagePopupInstaller(LanguagePopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<LanguagePopupPresenter>().AsAll();
        bind.Single<CloseLanguagePopupCommand>().With(bind.SceneName);
        bind.Single<SelectLanguageCommand>();
        bind.Single<SetLanguageCommand>();
        bind.Single<CheckLanguageHandler>();
        bind.Single<ConfirmAndSetNewLanguageChain>();
        bind.On<HardwareBackPressSignal>().Closes<CloseLanguagePopupCommand>();
        bind.Signal<SelectLanguageSignal>().Calls<SelectLanguageCommand>((command, signal) => command.Run(signal.language));
        bind.On<SetNewLanguageSignal>().Runs<ConfirmAndSetNewLanguageChain>();
    }
}
