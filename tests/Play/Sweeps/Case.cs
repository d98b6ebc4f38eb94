namespace Play.Sweeps;

/// <summary>One of the many cases of a sweep. Its number decides everything that is left to chance.</summary>
internal sealed class Case(int number)
{
    private readonly List<string> _story = [];

    public int Number => number;

    /// <summary>Numbers that follow each other would begin alike.</summary>
    public Random Chance { get; } = new(unchecked(number * -1640531527));

    /// <summary>What is tried.</summary>
    public string Name { get; set; } = "";

    /// <summary>What happened.</summary>
    public IReadOnlyList<string> Story => _story;

    public void Tell(string what) => _story.Add(what);

    public T Any<T>(IReadOnlyList<T> things) => things[Chance.Next(things.Count)];

    /// <summary>In one of so many cases.</summary>
    public bool Happens(int oneIn) => Chance.Next(oneIn) == 0;
}
