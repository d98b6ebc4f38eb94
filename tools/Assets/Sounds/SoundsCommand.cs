namespace Assets.Sounds;

/// <summary>Turns the recipes of <c>assets/sounds</c> into WAV files of the same names.</summary>
public static class SoundsCommand
{
    private const string Recipes = "assets/sounds";

    /// <param name="pack">Music as the game keeps it; otherwise every player can play it.</param>
    /// <param name="names">Only these sounds; all of them where empty.</param>
    /// <returns>The exit code: 1 where a recipe is at fault.</returns>
    public static int Run(string folder, bool pack, IReadOnlyCollection<string> names)
    {
        Directory.CreateDirectory(folder);
        var faults = 0;
        Parallel.ForEach(RecipeFile.Find(Recipes, names), path =>
        {
            try
            {
                var recipe = RecipeFile.Read(path);
                var file = Path.Combine(folder, recipe.Name + ".wav");
                if (pack && recipe.IsTrack)
                    WavFile.WritePacked(file, Studio.Record(recipe));
                else
                    WavFile.Write(file, Studio.Record(recipe));
            }
            catch (Exception fault) when (fault is FormatException or InvalidDataException)
            {
                Console.Error.WriteLine($"{path} : error : {fault.Message}");
                Interlocked.Increment(ref faults);
            }
        });
        return faults == 0 ? 0 : 1;
    }
}
