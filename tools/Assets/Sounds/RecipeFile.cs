using Assets.Sounds.Music;

namespace Assets.Sounds;

/// <summary>The recipes as files: effects end in <c>.sound</c>, music in <c>.score</c>.</summary>
public static class RecipeFile
{
    private const string Effect = ".sound";
    private const string Track = ".score";

    public static bool Is(string path) => Path.GetExtension(path) is Effect or Track;

    public static Recipe Read(string path)
    {
        var (name, lines) = (Path.GetFileNameWithoutExtension(path), File.ReadAllLines(path));
        return Path.GetExtension(path) == Track ? ScoreReader.Read(name, lines) : SoundReader.Read(name, lines);
    }

    /// <summary>All recipes of the repository that this tool was built in.</summary>
    public static string[] FindAll()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var sounds = Path.Combine(folder.FullName, "assets", "sounds");
            if (Directory.Exists(sounds))
                return [.. Directory.GetFiles(sounds).Where(Is).Order(StringComparer.Ordinal)];
        }

        throw new DirectoryNotFoundException("No folder assets/sounds above " + AppContext.BaseDirectory);
    }
}
