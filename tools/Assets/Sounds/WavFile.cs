using System.Buffers.Binary;

namespace Assets.Sounds;

/// <summary>Writes 16-bit WAV files; a take whose sides are alike becomes a mono file.</summary>
public static class WavFile
{
    private const int Header = 44;

    public static void Write(string path, Take take)
    {
        var bytes = Encode(take);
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
        var header = bytes.AsSpan(0, Header);
        "RIFF"u8.CopyTo(header);
        BinaryPrimitives.WriteInt32LittleEndian(header[4..], bytes.Length - 8);
        "WAVEfmt "u8.CopyTo(header[8..]);
        BinaryPrimitives.WriteInt32LittleEndian(header[16..], 16);
        BinaryPrimitives.WriteInt16LittleEndian(header[20..], 1);
        BinaryPrimitives.WriteInt16LittleEndian(header[22..], (short)sides.Length);
        BinaryPrimitives.WriteInt32LittleEndian(header[24..], Studio.Rate);
        BinaryPrimitives.WriteInt32LittleEndian(header[28..], Studio.Rate * frame);
        BinaryPrimitives.WriteInt16LittleEndian(header[32..], (short)frame);
        BinaryPrimitives.WriteInt16LittleEndian(header[34..], 16);
        "data"u8.CopyTo(header[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(header[40..], bytes.Length - Header);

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
}
