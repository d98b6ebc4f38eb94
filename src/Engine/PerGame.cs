using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>What would be static if only one game ran in a process: every game has its own.</summary>
public sealed class PerGame<T>(Func<GameLoop, T> first)
{
    private readonly ConditionalWeakTable<GameLoop, StrongBox<T>> _values = [];

    /// <summary>That of the game whose code is running.</summary>
    public T Value
    {
        get => Box.Value!;
        set => Box.Value = value;
    }

    private StrongBox<T> Box => _values.GetValue(GameLoop.Current, game => new StrongBox<T>(first(game)));
}
