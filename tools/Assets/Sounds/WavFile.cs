using System.Buffers.Binary;
using Concentus;
using Concentus.Enums;

namespace Assets.Sounds;

/// <summary>
/// Writes WAV files: 16-bit samples, in mono where both sides are alike, or a loop packed into Opus packets, a twelfth of the size.
/// </summary>
public static class WavFile
{
    public const int Opus = 0x704F;

    /// <summary>Samples of one side in a packet.</summary>
    public const int InPacket = Studio.Rate / 50;

    /// <summary>Packets before the beginning that hold the end once more, so that the decoder comes round as it set out.</summary>
    public const int LeadIn = 5;

    private const int Plain = 1;
    private const int Header = 44;

    /// <summary>Bytes; all packets are of one size, so that none needs a length. 128 kilobits a second.</summary>
    private const int Packet = 320;

    public static void Write(string path, Take take) => Save(path, Encode(take));

    /// <param name="loop">A whole number of packets long.</param>
    public static void WritePacked(string path, Take loop) => Save(path, Pack(loop));

    private static void Save(string path, byte[] bytes)
    {
        // Another build of the same checkout may be reading the file: it finds the old one or the new one, never half of it.
        var unfinished = $"{path}.{Environment.ProcessId}";
        File.WriteAllBytes(unfinished, bytes);
        File.Move(unfinished, path, overwrite: true);
    }

    private static byte[] Encode(Take take)
    {
        float[][] sides = take.IsMono ? [take.Left] : [take.Left, take.Right];
        var frame = sides.Length * 2;
        var bytes = new byte[Header + take.Left.Length * frame];
        WriteHeader(bytes, Plain, sides.Length, Studio.Rate * frame, frame);
        for (var side = 0; side < sides.Length; side++)
        {
            var samples = sides[side];
            for (var i = 0; i < samples.Length; i++)
            {
                var value = (short)MathF.Round(samples[i] * short.MaxValue);
                BinaryPrimitives.WriteInt16LittleEndian(bytes.AsSpan(Header + i * frame + side * 2), value);
            }
        }

        return bytes;
    }

    private static byte[] Pack(Take loop)
    {
        var length = loop.Left.Length;
        if (length % InPacket != 0)
            throw new InvalidDataException($"A loop of {(double)length / Studio.Rate} seconds does not fill its packets");

        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        var encoder = OpusCodecFactory.CreateEncoder(Studio.Rate, 2, OpusApplication.OPUS_APPLICATION_AUDIO);
        encoder.Bitrate = Packet * 8 * Studio.Rate / InPacket;
        encoder.UseVBR = false;
        var samples = new float[2 * InPacket];
        var packets = LeadIn + length / InPacket;
        var bytes = new byte[Header + packets * Packet];
        WriteHeader(bytes, Opus, 2, Packet * Studio.Rate / InPacket, Packet);
        for (var packet = 0; packet < packets; packet++)
        {
            for (var i = 0; i < InPacket; i++)
            {
                var at = ((packet - LeadIn) * InPacket + i + length) % length;
                (samples[2 * i], samples[2 * i + 1]) = (loop.Left[at], loop.Right[at]);
            }

            encoder.Encode(samples, InPacket, bytes.AsSpan(Header + packet * Packet, Packet), Packet);
        }

        return bytes;
    }

    private static void WriteHeader(byte[] bytes, int kind, int sides, int bytesPerSecond, int block)
    {
        var header = bytes.AsSpan(0, Header);
        "RIFF"u8.CopyTo(header);
        BinaryPrimitives.WriteInt32LittleEndian(header[4..], bytes.Length - 8);
        "WAVEfmt "u8.CopyTo(header[8..]);
        BinaryPrimitives.WriteInt32LittleEndian(header[16..], 16);
        BinaryPrimitives.WriteInt16LittleEndian(header[20..], (short)kind);
        BinaryPrimitives.WriteInt16LittleEndian(header[22..], (short)sides);
        BinaryPrimitives.WriteInt32LittleEndian(header[24..], Studio.Rate);
        BinaryPrimitives.WriteInt32LittleEndian(header[28..], bytesPerSecond);
        BinaryPrimitives.WriteInt16LittleEndian(header[32..], (short)block);
        BinaryPrimitives.WriteInt16LittleEndian(header[34..], 16);
        "data"u8.CopyTo(header[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(header[40..], bytes.Length - Header);
    }
}
