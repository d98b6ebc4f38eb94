namespace Protocol;

/// <summary>What the server tells on its own: the record's content comes as an event with this code.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class EventAttribute(byte code) : Attribute
{
    public byte Code => code;

    /// <summary>What happened in a match, where all of it comes under one code; 0 outside. It stands under the key 0.</summary>
    public short Action { get; init; }
}

/// <summary>What a client asks for. What answers it bears <see cref="AnswerAttribute"/> with the same code.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RequestAttribute(byte code) : Attribute
{
    public byte Code => code;
}

/// <summary>What the server answers to the request with this code.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AnswerAttribute(byte code) : Attribute
{
    public byte Code => code;
}

/// <summary>Under which key a value stands. Without it, that is its place in the record: 0, 1, 2 and so on.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class KeyAttribute : Attribute
{
    public KeyAttribute(byte number) => Value = ByteKey.Of(number);

    public KeyAttribute(string name) => Value = name;

    internal object Value { get; }
}

/// <summary>The value travels as a JSON text inside the message.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class JsonAttribute : Attribute
{
    /// <summary>A list is a list of texts, one for each entry, instead of one text.</summary>
    public bool Each { get; init; }
}

/// <summary>The record travels as a plain row of its values, all of one type, instead of a table with keys.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class RowAttribute : Attribute;

/// <summary>The number may come in any width, as long as it fits.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class AnyWidthAttribute : Attribute
{
    /// <summary>Its digits may come as a text.</summary>
    public bool OrText { get; init; }
}
