namespace Core;

public enum FailureReason
{
    Unspecified = 0,
    ModelState = 1,
    InvalidDesk = 2,
    CommandWasNotInitialized = 3,
    TryingToRollWhenRowIsEmpty = 4,
    TryingToRollWhenRowIsInvalid = 5,
    TryingToRollWhenStateIsDobrix = 6,
    ActionsNotPossible = 7,
    ContextRestriction = 8,
    FirstRoll = 9,
    TryingToRollWhenStateIsFreeRoll = 10,
    NotAnActivePlayer = 11,
    PowerDiceDisabled = 12,
    PowerDiceLimitExceeded = 13,
    GameHasNotYetStarted = 14,
    InsufficientChips = 15,
    InsufficientPowerDice = 16,
    InsufficientGold = 17,
    InsufficientLevel = 18,
    OnlyOneRunningInstanceAllowed = 19,
    NotFound = 20,
    GoldenBattlePassRequired = 21,
    ActionNotAllowed = 22,
}
