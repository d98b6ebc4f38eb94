namespace Assets.Sounds;

/// <summary>Plays a recipe: every note at its place in the room, cut to length, at the level that it asks for.</summary>
public static class Studio
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 48000;

    /// <summary>Loudness of a sound whose level is 0, in the decibels of <see cref="Loudness"/>.</summary>
    public const double FullLoudness = -11;

    private const double HighestPeak = 0.9;
    private const int NotesAtOnce = 128;

    public static Take Record(Recipe recipe)
    {
        var length = Samples(recipe.Length);
        var take = Silence(length + (recipe.Loops ? Samples(recipe.Echo + 1) : 0));
        Mix(recipe.Notes, take);
        Clean(take.Left);
        Clean(take.Right);
        if (recipe.Room > 0)
            new Room(recipe.Echo).Fill(take.Left, take.Right, (float)recipe.Room);

        take = recipe.Loops ? Join(take, length) : Fade(take);
        return AtLevel(take, recipe);
    }

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    private static Take Silence(int length) => new(new float[length], new float[length]);

    /// <summary>Notes are played side by side but mixed in their order, so that the sum is always the same.</summary>
    private static void Mix(IReadOnlyList<(IInstrument Instrument, Note Note)> notes, Take take)
    {
        var played = new float[NotesAtOnce][];
        for (var first = 0; first < notes.Count; first += NotesAtOnce)
        {
            var count = Math.Min(NotesAtOnce, notes.Count - first);
            var from = first;
            Parallel.For(0, count, i => played[i] = notes[from + i].Instrument.Play(notes[from + i].Note));
            for (var i = 0; i < count; i++)
                Add(played[i], notes[first + i].Note, take);
        }
    }

    private static void Add(float[] sound, Note note, Take take)
    {
        var angle = (note.Pan + 1) * Math.PI / 4;
        var left = (float)(note.Gain * Math.Cos(angle) * Math.Sqrt(2));
        var right = note.Pan == 0 ? left : (float)(note.Gain * Math.Sin(angle) * Math.Sqrt(2));
        var start = Samples(note.Time);
        var count = Math.Min(sound.Length, take.Left.Length - start);
        for (var i = 0; i < count; i++)
        {
            take.Left[start + i] += sound[i] * left;
            take.Right[start + i] += sound[i] * right;
        }
    }

    /// <summary>Takes away what is too deep to be heard and only costs level.</summary>
    private static void Clean(float[] side)
    {
        var filter = new Filter(35);
        for (var i = 0; i < side.Length; i++)
            side[i] = filter.High(side[i]);
    }

    /// <summary>What still rings at the end of a loop is heard at its beginning.</summary>
    private static Take Join(Take take, int length)
    {
        float[] Fold(float[] side)
        {
            for (var i = length; i < side.Length; i++)
                side[i % length] += side[i];
            return side[..length];
        }

        return new Take(Fold(take.Left), Fold(take.Right));
    }

    private static Take Fade(Take take)
    {
        var length = take.Left.Length;
        var fade = Math.Min(length / 4, Samples(0.2));
        for (var i = 0; i < fade; i++)
        {
            var factor = (float)(0.5 - 0.5 * Math.Cos(Math.PI * i / fade));
            take.Left[length - 1 - i] *= factor;
            take.Right[length - 1 - i] *= factor;
        }

        return take;
    }

    private static Take AtLevel(Take take, Recipe recipe)
    {
        var loudness = recipe.IsTrack ? Loudness.Mean(take) : Loudness.Loudest(take);
        var factor = (float)Level.Factor(FullLoudness + recipe.Level - loudness);
        var peak = 0f;
        foreach (var side in (float[][])[take.Left, take.Right])
            for (var i = 0; i < side.Length; i++)
                peak = Math.Max(peak, Math.Abs(side[i] *= factor));

        return peak <= HighestPeak ? take : throw new InvalidDataException(
            $"{recipe.Name} would clip: {Level.Decibels(peak / HighestPeak):0.0} dB too high at level {recipe.Level}. Soften its attack or lower it.");
    }
}
