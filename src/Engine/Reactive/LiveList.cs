using System.Collections;

namespace Engine;

/// <summary>A list that tells of its changes: the list is changed first, then the change is told, then the new count.</summary>
public sealed class LiveList<T> : IReadOnlyList<T>
{
    private readonly List<T> _items = [];
    private readonly Subject<(int Index, T Item)> _added = new();
    private readonly Subject<(int Index, T Item)> _removed = new();
    private readonly Subject<Unit> _cleared = new();
    private readonly Subject<int> _counts = new();

    public Observable<(int Index, T Item)> Added => _added;
    public Observable<(int Index, T Item)> Removed => _removed;

    /// <summary>Told at each <see cref="Clear"/>, also of an empty list.</summary>
    public Observable<Unit> Cleared => _cleared;

    /// <summary>The new count after a change. Doesn't repeat the present one to new observers.</summary>
    public Observable<int> Counts => _counts;

    public int Count => _items.Count;
    public T this[int index] => _items[index];

    public void Add(T item) => Insert(_items.Count, item);

    public void Insert(int index, T item)
    {
        _items.Insert(index, item);
        _added.OnNext((index, item));
        _counts.OnNext(_items.Count);
    }

    public bool Remove(T item)
    {
        var index = _items.IndexOf(item);
        if (index < 0)
            return false;
        RemoveAt(index);
        return true;
    }

    public void RemoveAt(int index)
    {
        var item = _items[index];
        _items.RemoveAt(index);
        _removed.OnNext((index, item));
        _counts.OnNext(_items.Count);
    }

    public void Clear()
    {
        var had = _items.Count > 0;
        _items.Clear();
        _cleared.OnNext(Unit.Default);
        if (had)
            _counts.OnNext(0);
    }

    /// <summary>Hands over the items already there as if they had just been added. Call it right after subscribing.</summary>
    public void Sync(Action<int, T> add)
    {
        foreach (var (index, item) in _items.ToArray().Index())
            add(index, item);
    }

    public int IndexOf(T item) => _items.IndexOf(item);
    public IEnumerator<T> GetEnumerator() => _items.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
