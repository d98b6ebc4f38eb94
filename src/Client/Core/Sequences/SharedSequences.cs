namespace Core.Sequences;

// What one scene runs and others may ask for. Each has a name of its own, so that the container can tell them apart.

public interface ILeaveGamePopupSequence : IActionCommandAsync;

public interface IRankingPopupSequence : IActionCommandAsync;

public interface IAddFriendPopupSequence : IActionCommandAsync;

public interface IRedesignPopupSequence : IActionCommandAsync;

public interface IEventHubSequence : IActionCommandAsync;

/// <summary>A timed event's screen, from its opening until the player leaves it; true when he wants to play.</summary>
public interface IEventScreenSequence : ICommandAsync<bool>;

public interface IEventElevatorRewardsSequenceChain : IEventScreenSequence;

public interface IEventElevatorInfoSequence : IActionCommandAsync;

public interface IEventElevatorPurchaseSequenceChain : ICommandAsync<bool>;

public interface IEventPiggyBankInfoSequence : IActionCommandAsync;

public interface IEventPiggyBankSequenceChain : IEventScreenSequence;

public interface IEventProgressRewardsSequenceChain : IActionCommandAsync;

public interface IEventHorseRaceHowItWorksSequence : IActionCommandAsync;

public interface IEventHorseRaceSequence : IEventScreenSequence;

public interface IEventCombomaniaInfoSequence : IActionCommandAsync;

public interface IEventCombomaniaMainSequence : IEventScreenSequence;

public interface IEventEndlessRewardsMainSequence : IEventScreenSequence;

public interface IWelcomeChallengeSequence : IActionCommandAsync;

public interface IVipWindowSequenceCommand : IActionCommandAsync;

public interface IVipInfoSequenceCommand : IActionCommandAsync;

public interface ITutorialsSystemSequenceChain : ICommandAsync<(string Name, bool DisableAfter), bool>;

public interface ITutorialDisableSceneCommand : IActionCommandAsync;

public interface IUnifiedRewardsPopupSequence : IActionCommandAsync;
