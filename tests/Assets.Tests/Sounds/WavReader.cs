using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text;
using Assets.Sounds;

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
        Assert.Equal((1, 48000, 16), (Short(20), Int(24), Short(34)));
        Assert.Equal(bytes.Length - 44, Int(40));

        var sides = Short(22);
        var samples = MemoryMarshal.Cast<byte, short>(bytes.AsSpan(44));
        var (left, right) = (new float[samples.Length / sides], new float[samples.Length / sides]);
        for (var i = 0; i < left.Length; i++)
            (left[i], right[i]) = (samples[i * sides] / 32768f, samples[i * sides + sides - 1] / 32768f);
        return new Take(left, right);
    }
}
