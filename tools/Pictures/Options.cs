using System.Globalization;

namespace Pictures;

/// <param name="Folder">Where the pictures go. The name of a WebP file asks for the row of screens in README instead.</param>
/// <param name="Small">Texts whose letters are lower than so many pixels are told.</param>
/// <param name="Film">Seconds between the pictures of a film of all that leads to each state.</param>
internal sealed record Options(string Folder, int Width, int Height, string? Language, IReadOnlyList<string> Scenes, double? Film = null, double? Small = null)
{
    /// <returns>Null where the words make no sense.</returns>
    public static Options? Parse(string[] args)
    {
        var options = new Options("", 540, 960, null, []);
        var scenes = new List<string>();
        for (var i = 0; i < args.Length; i++)
        {
            switch (args[i])
            {
                case "--size" when ++i < args.Length && args[i].Split('x') is [var w, var h]
                    && int.TryParse(w, CultureInfo.InvariantCulture, out var width) && int.TryParse(h, CultureInfo.InvariantCulture, out var height):
                    options = options with { Width = width, Height = height };
                    break;
                case "--language" when ++i < args.Length:
                    options = options with { Language = args[i] };
                    break;
                case "--film" when ++i < args.Length && double.TryParse(args[i], CultureInfo.InvariantCulture, out var pause) && pause > 0:
                    options = options with { Film = pause };
                    break;
                case "--small" when ++i < args.Length && double.TryParse(args[i], CultureInfo.InvariantCulture, out var least) && least > 0:
                    options = options with { Small = least };
                    break;
                case ['-', ..]:
                    return null;
                default:
                    if (options.Folder.Length == 0)
                        options = options with { Folder = args[i] };
                    else
                        scenes.Add(args[i]);
                    break;
            }
        }
        return options.Folder.Length == 0 ? null : options with { Scenes = scenes };
    }
}
