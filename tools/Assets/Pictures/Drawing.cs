using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Assets.Pictures;

/// <summary>One SVG file of <c>assets/art</c>, named by its path there without extension: "icons/gold".</summary>
internal sealed class Drawing
{
    private const string Part = "part";

    private readonly XElement _root;

    private Drawing(string name, XElement root) => (Name, _root) = (name, root);

    public string Name { get; }

    public static IEnumerable<Drawing> All(string folder) =>
        Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal)
            .Select(path => new Drawing(path[..^".svg".Length], XElement.Load(Path.Combine(folder, path))));

    public SKPicture Record() => Record(Name, _root);

    /// <summary>
    /// Groups of class "part" are also pictures of their own, on the same canvas: "chests/chest-free-open/front".
    /// What is left without them is ".../rest".
    /// </summary>
    public IEnumerable<(string Name, SKPicture Picture)> RecordParts()
    {
        var parts = _root.Elements().Where(IsPart).Select(part => (string)part.Attribute("id")!).ToList();
        foreach (var id in parts)
            yield return Only(id, element => (string?)element.Attribute("id") == id);
        if (parts.Count > 0)
            yield return Only("rest", element => !IsPart(element));
    }

    private (string, SKPicture) Only(string part, Func<XElement, bool> stays)
    {
        var root = new XElement(_root);
        root.Elements().Where(element => element.Name.LocalName != "defs" && !stays(element)).Remove();
        var name = $"{Name}/{part}";
        return (name, Record(name, root));
    }

    private static bool IsPart(XElement element) => (string?)element.Attribute("class") == Part;

    private static SKPicture Record(string name, XElement root)
    {
        using var svg = new SKSvg();
        using var recorded = svg.FromSvg(root.ToString(SaveOptions.DisableFormatting))
            ?? throw new InvalidDataException($"{name}.svg cannot be drawn.");
        // The reader owns its picture; the copy outlives it.
        using var data = recorded.Serialize();
        return SKPicture.Deserialize(data);
    }
}
