using Server.Matches;

namespace Server.Tests.Matches;

/// <summary>Throws what a test wants, one text of digits for each roll. Players begin in the order of their seats.</summary>
internal sealed class LoadedDice(params string[] rolls) : IChance
{
    private readonly Queue<char> _faces = new(string.Concat(rolls));

    public int Next(int limit) =>
        limit != 6 ? 0
        : _faces.TryDequeue(out var face) ? face - '1'
        : throw new InvalidOperationException("The test has no more dice.");
}
