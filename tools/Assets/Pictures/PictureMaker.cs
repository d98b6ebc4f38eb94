using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using SkiaSharp;

namespace Assets.Pictures;

/// <summary>
/// Makes what the game draws from: <c>pictures/NAME.skp</c>, recorded Skia pictures that load without parsing;
/// <c>dice/NAME.png</c>, the sides of a die, each of which takes a processor long to draw;
/// <c>remote/avatars/NAME.png</c>, since avatars are web pictures; and <c>remote/catalogue.json</c> with its version.
/// </summary>
internal static class PictureMaker
{
    private const int AvatarSize = 256;
    private const int DieSize = 256;
    private const string AvatarPrefix = "avatars/avatar-";

    public static void Make(string assets, string output)
    {
        var made = new HashSet<string>(StringComparer.Ordinal);
        using var version = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);

        foreach (var drawing in Drawing.All(Path.Combine(assets, "art")))
        {
            using var whole = drawing.Record();
            WritePicture(drawing.Name, whole);
            foreach (var (name, part) in drawing.RecordParts())
                using (part)
                    WritePicture(name, part);
            if (drawing.Name.StartsWith(AvatarPrefix, StringComparison.Ordinal))
                Write($"remote/avatars/{drawing.Name[AvatarPrefix.Length..]}.png", Png(whole, AvatarSize));
        }

        foreach (var (name, sides) in DieSides.All(Path.Combine(assets, "dice"), DieSize))
            using (sides)
            using (var data = sides.Encode(SKEncodedImageFormat.Png, 100))
                Write($"dice/{name}.png", data.Span);

        var catalogue = JsonNode.Parse(File.ReadAllText(Path.Combine(assets, "remote", "catalogue.json")))!.AsObject();
        version.AppendData(Encoding.UTF8.GetBytes(catalogue.ToJsonString()));
        catalogue["version"] = Convert.ToHexStringLower(version.GetHashAndReset())[..16];
        Write("remote/catalogue.json", JsonSerializer.SerializeToUtf8Bytes(catalogue));

        foreach (var file in Directory.EnumerateFiles(Path.Combine(output, "pictures"), "*.skp", SearchOption.AllDirectories))
            if (!made.Contains(Path.GetRelativePath(output, file).Replace('\\', '/')))
                File.Delete(file);

        void WritePicture(string name, SKPicture picture)
        {
            using var data = picture.Serialize();
            version.AppendData(data.Span);
            Write($"pictures/{name}.skp", data.Span);
        }

        void Write(string path, ReadOnlySpan<byte> content)
        {
            made.Add(path);
            WriteIfChanged(Path.Combine(output, path), content);
        }
    }

    private static byte[] Png(SKPicture picture, int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        surface.Canvas.Scale(size / picture.CullRect.Width, size / picture.CullRect.Height);
        surface.Canvas.DrawPicture(picture);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>An unchanged file keeps its time, so that builds copy only what is new.</summary>
    private static void WriteIfChanged(string path, ReadOnlySpan<byte> content)
    {
        if (File.Exists(path) && content.SequenceEqual(File.ReadAllBytes(path)))
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Another build may be reading the old file: it gets the old or the new one, never half of it.
        var half = $"{path}.{Environment.ProcessId}";
        File.WriteAllBytes(half, content);
        File.Move(half, path, overwrite: true);
    }
}
