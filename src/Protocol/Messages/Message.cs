using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>What goes over the connection, either way.</summary>
public abstract record Message
{
    internal abstract void Write(MessageWriter to);

    internal byte[] ToBytes()
    {
        var writer = new MessageWriter();
        Write(writer);
        return writer.ToArray();
    }
}
