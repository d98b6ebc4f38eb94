namespace Protocol;

/// <summary>The other side sent something that this protocol does not know.</summary>
public sealed class ProtocolException(string message) : Exception(message);
