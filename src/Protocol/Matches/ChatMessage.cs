namespace Protocol.Matches;

public enum ChatItemType { Emoji = 0, Phrase = 1 }

/// <summary>What one player says to the other.</summary>
/// <param name="Name">A picture's name, or a text's key.</param>
public sealed record ChatMessage([AnyWidth] int Type, string Name);

/// <param name="Sender">His actor number less one.</param>
[Event(NetworkCodes.Game.ReceiveChatMessage)]
public sealed record ChatMessageReceived([Key(2), AnyWidth] int Sender, [Key(3)] ChatMessage Message);
