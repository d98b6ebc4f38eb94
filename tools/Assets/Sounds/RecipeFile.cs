using Assets.Sounds.Music;

namespace Assets.Sounds;

/// <summary>The recipes as files: effects end in <c>.sound</c>, music in <c>.score</c>.</summary>
public static class RecipeFile
{
    private const string Effect = ".sound";
    private const string Track = ".score";

    /// <param name="names">Only these; all of them where empty.</param>
    public static IEnumerable<string> Find(string folder, IReadOnlyCollection<string> names)
    {
        var paths = Directory.GetFiles(folder).Where(path => Path.GetExtension(path) is Effect or Track).ToDictionary(Name);
        return names.Count == 0 ? paths.Values : names.Select(name =>
            paths.GetValueOrDefault(name) ?? throw new FileNotFoundException($"{folder} has no recipe '{name}'"));
    }

    public static Recipe Read(string path)
    {
        var lines = File.ReadAllLines(path);
        return Path.GetExtension(path) == Track ? ScoreReader.Read(Name(path), lines) : SoundReader.Read(Name(path), lines);
    }

    private static string Name(string path) => Path.GetFileNameWithoutExtension(path);
}
