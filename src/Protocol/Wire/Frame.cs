using System.Buffers;
using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;

namespace Protocol.Wire;

/// <summary>A message on its way: its length in four bytes, lowest first, then its bytes.</summary>
internal static class Frame
{
    private const int LengthBytes = 4;

    public static void Write(IBufferWriter<byte> to, byte[] message)
    {
        Span<byte> frame = to.GetSpan(LengthBytes + message.Length);
        BinaryPrimitives.WriteInt32LittleEndian(frame, message.Length);
        message.CopyTo(frame[LengthBytes..]);
        to.Advance(LengthBytes + message.Length);
    }

    /// <summary>Cuts the first whole message off the bytes that have arrived.</summary>
    /// <exception cref="ProtocolException">The message is longer than allowed; nothing was allocated for it.</exception>
    public static bool TryTake(ref ReadOnlySequence<byte> bytes, int longest, [NotNullWhen(true)] out byte[]? message)
    {
        message = null;
        if (bytes.Length < LengthBytes)
            return false;

        Span<byte> header = stackalloc byte[LengthBytes];
        bytes.Slice(0, LengthBytes).CopyTo(header);
        var length = BinaryPrimitives.ReadUInt32LittleEndian(header);
        if (length > longest)
            throw new ProtocolException($"A message of {length} bytes is announced; {longest} are allowed.");
        if (bytes.Length < LengthBytes + length)
            return false;

        message = bytes.Slice(LengthBytes, length).ToArray();
        bytes = bytes.Slice(LengthBytes + length);
        return true;
    }
}
