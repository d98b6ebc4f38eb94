namespace Assets.Sounds;

/// <summary>Turns recipes into WAV files of the same names.</summary>
public static class SoundsCommand
{
    /// <param name="recipes">Paths of recipes; all of the repository where none is given.</param>
    public static int Run(string output, IReadOnlyList<string> recipes)
    {
        Directory.CreateDirectory(output);
        var faults = 0;
        Parallel.ForEach(recipes.Count > 0 ? recipes : RecipeFile.FindAll(), path =>
        {
            try
            {
                var recipe = RecipeFile.Read(path);
                WavFile.Write(Path.Combine(output, recipe.Name + ".wav"), Studio.Record(recipe));
            }
            catch (Exception fault) when (fault is FormatException or InvalidDataException)
            {
                Console.Error.WriteLine($"{path}: error: {fault.Message}");
                Interlocked.Increment(ref faults);
            }
        });
        return faults == 0 ? 0 : 1;
    }
}
