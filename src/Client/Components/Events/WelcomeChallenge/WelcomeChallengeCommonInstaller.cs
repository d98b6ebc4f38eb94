using Protocol.Lobby;

namespace Components.Events.WelcomeChallenge;

public sealed class ShowWelcomeChallengeSignal;

/// <summary>What lobby, result and popup share of the challenge.</summary>
public sealed class WelcomeChallengeCommonInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<WelcomeChallengeModel>().As(typeof(WelcomeChallengeModel), typeof(IWelcomeChallengeModel));
        bind.Single<EventDataService>().AsAll();
        bind.Single<WelcomeChallengeAnalytics>();
        bind.Single<ShowEventPopupCommand>();
        bind.Single<AutoShowPopupByCooldownEventAction>().As(typeof(AutoShowPopupByCooldownEventAction), typeof(IEventAction));
        bind.Single<IEventAction, AutoShowPopupByCustomTriggerEventAction>();
        bind.Single<HandleWelcomeChallengeInfoCommand>();
        bind.Single<OnNetworkMasterEventRunner<HandleWelcomeChallengeInfoCommand>>().AsInterfaces().With(NetworkCodes.Master.EventWelcomeChallenge);
        bind.Signal<ShowWelcomeChallengeSignal>().Calls<ShowEventPopupCommand>((command, _) => command.Execute(CancellationToken.None).Detach());

        // After his first chest a new player sees what else there is to win.
        bind.On<SceneDeactivatedSignal>().About(SceneNames.ChestOpening).Calls<AutoShowPopupByCooldownEventAction>((action, _) => action.InvokeAfterFirstDuel());
    }
}

/// <summary>The server tells how far the player is. While he looks at the popup, that one asks by itself.</summary>
public sealed class HandleWelcomeChallengeInfoCommand(EventDataService data, IResponseCache responses, IContextManager contexts) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (contexts.IsActive(ExecutionContext.Event_Popup_Welcome_Challenge)
            || responses.GetEventResponse(EventDataService.InfoEvent)?.Read<ChallengeStage>() is not { } stage)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        data.FillState(stage, apply: true);
        return ExecutionResult.Success;
    }
}
