namespace Server.Settings;

/// <summary>What everybody can say during a match, in the order of the picker.</summary>
public sealed record ChatSettings(IReadOnlyList<string> Emoji, IReadOnlyList<string> Phrases);
