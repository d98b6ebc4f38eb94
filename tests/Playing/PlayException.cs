namespace Playing;

/// <summary>Something was not as a player would expect it. The text says what was there instead.</summary>
public sealed class PlayException(string message) : Exception(message);
