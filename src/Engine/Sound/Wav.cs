using System.Buffers.Binary;

namespace Engine;

/// <summary>What the head of a WAV file says: uncompressed samples, and where they lie in the file.</summary>
public readonly record struct Wav(int Channels, int Rate, int Bits, long Begin, long Bytes)
{
    public int BytesPerSecond => Channels * Rate * Bits / 8;
    public double Seconds => (double)Bytes / BytesPerSecond;

    /// <exception cref="InvalidDataException">The file is cut short, compressed, or no WAV file at all.</exception>
    public static Wav Read(Stream file)
    {
        Span<byte> head = stackalloc byte[12];
        if (file.ReadAtLeast(head, 12, throwOnEndOfStream: false) < 12 || !head[..4].SequenceEqual("RIFF"u8) || !head[8..].SequenceEqual("WAVE"u8))
            throw new InvalidDataException("This is no WAV file.");
        var wav = default(Wav);
        Span<byte> format = stackalloc byte[16];
        while (file.ReadAtLeast(head[..8], 8, throwOnEndOfStream: false) == 8)
        {
            long length = BinaryPrimitives.ReadUInt32LittleEndian(head[4..]);
            var next = file.Position + length + length % 2;
            if (head[..4].SequenceEqual("fmt "u8) && length >= 16)
            {
                file.ReadExactly(format);
                var kind = BinaryPrimitives.ReadUInt16LittleEndian(format);
                wav = new Wav(BinaryPrimitives.ReadUInt16LittleEndian(format[2..]), BinaryPrimitives.ReadInt32LittleEndian(format[4..]),
                    BinaryPrimitives.ReadUInt16LittleEndian(format[14..]), 0, 0);
                if (kind != 1 || wav is not { Channels: 1 or 2, Rate: >= 8000 and <= 192000, Bits: 16 })
                    throw new InvalidDataException("Only WAV files with plain samples of 16 bits can be played.");
            }
            else if (head[..4].SequenceEqual("data"u8) && wav.Rate > 0)
            {
                var whole = Math.Min(length, file.Length - file.Position);
                return wav with { Begin = file.Position, Bytes = whole - whole % (wav.Channels * 2) };
            }
            file.Position = next;
        }
        throw new InvalidDataException("This WAV file has no sound in it.");
    }
}
