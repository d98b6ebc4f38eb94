using Type = Core.SystemMessageConfigurationSignal.Type;

namespace Components.SystemMessage;

/// <summary>The order of the lines counts: a press does first what is bound first.</summary>
public sealed class SystemMessageInstaller(SystemMessageView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<SystemMessageIcons>();
        bind.Single<SystemMessageActions>();
        bind.Single<SystemMessageModel>();
        bind.Single<SystemMessageConfigurationCommand>();
        bind.Single<SystemMessageForceUpdateCommand>();
        bind.Single<ShowSystemMessageFreeRewardCommand>();
        bind.Single<ShowSystemMessageUpdateLotsCommand>();
        bind.Single<PressButtonByBackKeyCommand>();
        bind.Single<ClosePopupCommand>().With(ExecutionContext.SystemMessage, bind.SceneName);

        // The backdrop must know before the message is shown.
        bind.On<SystemMessageConfigurationSignal>().Calls((c, message) => c.Signals.Fire(new SetBlurForSceneSignal(c.Name, message.UseBlur)));
        bind.On<SystemMessageConfigurationSignal>().Calls<SystemMessageConfigurationCommand>((command, message) => command.Run(message));
        bind.Single<SystemMessagePresenter>().AsInterfaces();

        bind.Signal<PressBackButtonSignal>()
            .Calls<ClosePopupCommand>((command, _) => command.Run())
            .Calls<SystemMessageActions>((actions, press) => actions.Back(press));
        bind.Signal<PressGreenButtonSignal>()
            .Calls<SystemMessageActions>((actions, press) => actions.Green(press));
        bind.On<PressGreenButtonSignal>().When(press => press.systemMessageType == Type.ForceUpdate)
            .Runs<SystemMessageForceUpdateCommand>();
        bind.On<RewardedAdFinishedSignal>().Runs<ShowSystemMessageFreeRewardCommand>();
        bind.On<PressGreenButtonSignal>().When(press => press.systemMessageType is not (Type.ForceUpdate or Type.LeaveBattlePassSeason))
            .Runs<ClosePopupCommand>();
        bind.Signal<PressOrangeButtonSignal>()
            .Calls<SystemMessageActions>((actions, press) => actions.Orange(press));
        bind.On<PressOrangeButtonSignal>().When(press => press.systemMessageType is Type.LeaveMatch or Type.RemoveFriend or Type.UpdateLots or Type.BuyVipPoints or Type.NoInternetConnection or Type.ChipsAtHome)
            .Runs<ClosePopupCommand>();
        bind.On<ShowUpdateLotsPopupSignal>().Runs<ShowSystemMessageUpdateLotsCommand>();
        bind.On<HardwareBackPressSignal>().Closes<PressButtonByBackKeyCommand>();
    }
}
