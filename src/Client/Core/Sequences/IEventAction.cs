namespace Core;

/// <summary>A popup that shows itself when the lobby has time for it.</summary>
public interface IEventAction
{
    bool IsReady();
    Task WaitUntilReady(CancellationToken token);
    Task Execute(CancellationToken token);
}

public interface IAutoShowLevelUpPopupEventAction : IEventAction;

public interface IAutoShowBattlePassByCooldownEventAction : IEventAction;

public interface IAutoShowWelcomeChallengePopupByCooldownEventAction : IEventAction;

public interface IAutoShowWelcomeChallengePopupByCustomTriggerEventAction : IEventAction;

public interface IShowLevelUpPopupCommand : IActionCommandAsync;

public interface IShowBattlePassPreviewPopupCommand : IActionCommandAsync;

public interface IShowWelcomeChallengePopupCommand : IActionCommandAsync;

public interface IWelcomeChallengeManualTrigger
{
    void InvokeManualTrigger();
}
