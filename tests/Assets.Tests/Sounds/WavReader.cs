using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text;
using Assets.Sounds;
using Concentus;

namespace Assets.Tests.Sounds;

/// <summary>Reads the files as any player would, to see that they are what they should be.</summary>
public static class WavReader
{
    public static Take Read(string path)
    {
        var bytes = File.ReadAllBytes(path);
        short Short(int at) => BinaryPrimitives.ReadInt16LittleEndian(bytes.AsSpan(at));
        int Int(int at) => BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(at));

        Assert.Equal("RIFF", Encoding.ASCII.GetString(bytes, 0, 4));
        Assert.Equal(bytes.Length - 8, Int(4));
        Assert.Equal((48000, 16), (Int(24), Short(34)));
        Assert.Equal(bytes.Length - 44, Int(40));

        var sides = Short(22);
        var samples = Short(20) switch
        {
            1 => MemoryMarshal.Cast<byte, short>(bytes.AsSpan(44)),
            WavFile.Opus => Unpack(bytes.AsSpan(44), Short(32), sides),
            var kind => throw new InvalidDataException($"{path} is of kind {kind}"),
        };
        var (left, right) = (new float[samples.Length / sides], new float[samples.Length / sides]);
        for (var i = 0; i < left.Length; i++)
            (left[i], right[i]) = (samples[i * sides] / 32768f, samples[i * sides + sides - 1] / 32768f);
        return new Take(left, right);
    }

    /// <summary>What is heard the second time round, when the loop has come past its joint.</summary>
    private static Span<short> Unpack(ReadOnlySpan<byte> packets, int packet, int sides)
    {
        var decoder = OpusCodecFactory.CreateDecoder(48000, sides);
        var (first, count) = (WavFile.LeadIn, packets.Length / packet);
        var frame = WavFile.InPacket * sides;
        var samples = new short[(count - first) * frame];
        for (var round = 0; round < 2; round++)
            for (var i = round == 0 ? 0 : first; i < count; i++)
                decoder.Decode(packets.Slice(i * packet, packet), samples.AsSpan(Math.Max(0, i - first) * frame, frame), WavFile.InPacket);
        return samples;
    }
}
