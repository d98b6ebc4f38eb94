namespace Assets.Sounds;

/// <summary>Turns the recipes of <c>assets/sounds</c> into WAV files.</summary>
public static class SoundsCommand
{
    /// <param name="names">Only these sounds; all of them where empty.</param>
    public static int Run(string output, IReadOnlyCollection<string> names)
    {
        Console.Error.WriteLine("No recipes yet.");
        return 1;
    }
}
