using System.Text.Json;

namespace Core;

/// <summary>
/// A list that is on disk as soon as a change returns. What stands under its key and is no such list is put aside, so that
/// it neither stops the game nor is lost.
/// </summary>
public sealed class StoredList<T>
{
    private readonly Prefs _prefs;
    private readonly string _key;
    private readonly List<T> _items = [];

    public StoredList(Prefs prefs, string key)
    {
        (_prefs, _key) = (prefs, key);
        var text = prefs.Text(key);
        if (text.Length == 0)
            return;
        try
        {
            _items.AddRange(JsonSerialization.FromJson<List<T?>?>(text)?.OfType<T>() ?? []);
        }
        catch (JsonException error)
        {
            Debug.LogWarning($"What is stored as {key} can't be read and is kept as {key}_Unreadable: {error.Message}");
            prefs.Set($"{key}_Unreadable", text);
        }
    }

    public IReadOnlyList<T> Items => _items;

    public void Add(T item)
    {
        _items.Add(item);
        Save();
    }

    public void Remove(Predicate<T> which)
    {
        if (_items.RemoveAll(which) > 0)
            Save();
    }

    public void Replace(IEnumerable<T> items)
    {
        var now = items.ToList();
        _items.Clear();
        _items.AddRange(now);
        Save();
    }

    private void Save()
    {
        _prefs.Set(_key, JsonSerialization.ToJson(_items, prettyPrint: false));
        _prefs.Save();
    }
}
