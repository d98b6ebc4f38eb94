using System.Buffers.Binary;
using System.Text;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Vector pictures that come from a server, which may be a stranger's. A few kilobytes can become gigabytes when they are
/// drawn, so only what our own pictures are made of is let in.
/// </summary>
internal static partial class SentPicture
{
    /// <summary>How many layers and clips may lie in one another: each has pixels of its own. Ours need four.</summary>
    private const int Deepest = 10;

    /// <summary>What opens and closes them in a file, and the word before its commands.</summary>
    private const uint Save = 30, SaveLayer = 52, Restore = 28;

    private static ReadOnlySpan<byte> Commands => "daer"u8;

    /// <returns>Null for what isn't let in.</returns>
    public static SKPicture? Read(ReadOnlySpan<byte> file) =>
        !Foreign().IsMatch(Encoding.Latin1.GetString(file)) && SKPicture.Deserialize(file) is { } picture
        && Sprite.HasForm(picture.CullRect.Width, picture.CullRect.Height) && IsFlat(picture) ? picture : null;

    /// <summary>Stands in a file that has pixels, pictures of its own, or effects that none of ours has: some repeat a path without end.</summary>
    [GeneratedRegex("gami|rtcp|Sk(?!LinearGradient|RadialGradient|LocalMatrixShader|DashImpl)[A-Z][A-Za-z]{3}")]
    private static partial Regex Foreign();

    private static bool IsFlat(SKPicture picture)
    {
        // Written anew, since the sizes in a stranger's file may be wrong.
        using var data = picture.Serialize();
        var file = data.AsSpan();
        file = file[(file.IndexOf(Commands) + Commands.Length)..];
        file = file.Slice(sizeof(int), BinaryPrimitives.ReadInt32LittleEndian(file));
        var depth = 0;
        while (file.Length > 0 && depth <= Deepest)
        {
            // The command in the highest byte, and its size in the others if that has room there.
            var command = BinaryPrimitives.ReadUInt32LittleEndian(file);
            depth += (command >> 24) switch { Save or SaveLayer => 1, Restore => -1, _ => 0 };
            var size = (int)(command & 0xffffff);
            if (size == 0xffffff)
                size = BinaryPrimitives.ReadInt32LittleEndian(file[sizeof(int)..]);
            if (size < sizeof(int) || size > file.Length)
                return false;
            file = file[size..];
        }
        return depth <= Deepest;
    }
}
