namespace Components.Lobby;

// What the lobby's buttons ask for. Each is heard where the screen that it opens is bound.

public sealed class PlaySignal;

/// <summary>A duel without a choice of the table.</summary>
public sealed class QuickPlayDuelSignal;

public sealed class CollectionSignal;

public sealed class ProfileSignal;

public sealed class EventHubSignal;

public sealed class SettingsSignal;

public sealed class RulesSignal;

public sealed class LanguageSignal;
