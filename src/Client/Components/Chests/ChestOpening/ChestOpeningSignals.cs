namespace Components.ChestOpening;

/// <summary>A tap that should move the chest on.</summary>
public sealed class PressWhenChestOpeningSignal;

public sealed class ChestDroppedSignal;

/// <summary>It is open and glows.</summary>
public sealed class ChestOpenedSignal;

/// <summary>The card dealt last is in its place.</summary>
public sealed class NextPrizeCardSignal;

public sealed class CloseChestOpeningSignal;
