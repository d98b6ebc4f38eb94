using System.Buffers.Binary;

namespace Engine;

/// <summary>What the head of a WAV file says: how the sound is kept, and where it lies in the file.</summary>
/// <param name="Packet">0 for plain samples; otherwise the bytes of one Opus packet, which holds a fiftieth of a second.</param>
public readonly record struct Wav(int Channels, int Rate, int Bits, long Begin, long Bytes, int Packet = 0)
{
    public const int PacketsPerSecond = 50;

    /// <summary>Packets at the start that repeat the end of the loop: the decoder needs them to get into its stride.</summary>
    public const int LeadIn = 5;

    private const int Plain = 1;
    private const int Opus = 0x704F;

    /// <summary>Of plain samples, or of what the packets become.</summary>
    public int BytesPerSecond => Channels * Rate * Bits / 8;
    public double Seconds => Packet > 0 ? (double)(Bytes / Packet - LeadIn) / PacketsPerSecond : (double)Bytes / BytesPerSecond;

    /// <exception cref="InvalidDataException">The file is cut short, packed in another way, or no WAV file at all.</exception>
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
                    BinaryPrimitives.ReadUInt16LittleEndian(format[14..]), 0, 0, kind == Opus ? BinaryPrimitives.ReadUInt16LittleEndian(format[12..]) : 0);
                var isKnown = kind == Plain || kind == Opus && wav is { Packet: > 0, Rate: 48000 };
                if (!isKnown || wav is not { Channels: 1 or 2, Rate: >= 8000 and <= 192000, Bits: 16 })
                    throw new InvalidDataException("Only WAV files with plain samples of 16 bits or Opus packets can be played.");
            }
            else if (head[..4].SequenceEqual("data"u8) && wav.Rate > 0)
            {
                var whole = Math.Min(length, file.Length - file.Position);
                return wav with { Begin = file.Position, Bytes = whole - whole % (wav.Packet > 0 ? wav.Packet : wav.Channels * 2) };
            }
            file.Position = next;
        }
        throw new InvalidDataException("This WAV file has no sound in it.");
    }
}
