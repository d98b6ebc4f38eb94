using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Text;
using Protocol.Wire;

namespace Protocol;

/// <summary>
/// What messages and properties are made of: values under keys, both keeping their exact type on the way to the
/// other side. Keys are bytes or strings; a 32-bit 0 does not find what lies under the byte 0. Entries keep their order.
/// </summary>
[SuppressMessage("Naming", "CA1710", Justification = "Both sides call it a table.")]
public sealed class Table : IReadOnlyDictionary<object, object?>
{
    /// <summary>So many entries are looked through faster than they are found by an index, and most tables have fewer.</summary>
    private const int Few = 8;

    private readonly bool _isFixed;
    private KeyValuePair<object, object?>[] _entries = [];
    private Dictionary<object, int>? _index;

    public Table()
    {
    }

    private Table(bool isFixed) => _isFixed = isFixed;

    /// <summary>The table to send when there is nothing to say. Nobody can add to it.</summary>
    public static Table Empty { get; } = new(isFixed: true);

    public int Count { get; private set; }

    public IEnumerable<object> Keys => this.Select(entry => entry.Key);

    public IEnumerable<object?> Values => this.Select(entry => entry.Value);

    /// <summary>The value under the key, or null when there is none.</summary>
    public object? this[object key]
    {
        get => TryGetValue(key, out var value) ? value : null;
        set
        {
            var at = Find(CheckedKey(key));
            if (at < 0)
                Append(key, CheckedValue(value));
            else
                _entries[at] = new(key, CheckedValue(value));
        }
    }

    /// <inheritdoc cref="this[object]"/>
    public object? this[byte key]
    {
        get => this[ByteKey.Of(key)];
        set => this[ByteKey.Of(key)] = value;
    }

    /// <summary>Adds a value under a key that is not there yet.</summary>
    public void Add(object key, object? value)
    {
        if (Find(CheckedKey(key)) >= 0)
            throw new ArgumentException($"Key {Written(key)} is there already.");
        Append(key, CheckedValue(value));
    }

    /// <inheritdoc cref="Add(object, object?)"/>
    public void Add(byte key, object? value) => Add(ByteKey.Of(key), value);

    public bool Remove(object key)
    {
        var at = Find(key);
        if (at < 0)
            return false;

        Count--;
        Array.Copy(_entries, at + 1, _entries, at, Count - at);
        _entries[Count] = default;
        _index = null;
        return true;
    }

    /// <summary>Takes over changed entries, as messages about properties carry them: null takes an entry away.</summary>
    public void Apply(Table changes)
    {
        foreach (var (key, value) in changes)
        {
            if (value is null)
                Remove(key);
            else
                this[key] = value;
        }
    }

    public void Clear()
    {
        Array.Clear(_entries);
        Count = 0;
        _index = null;
    }

    public bool ContainsKey(object key) => Find(key) >= 0;

    public bool ContainsKey(byte key) => ContainsKey(ByteKey.Of(key));

    public bool TryGetValue(object key, out object? value)
    {
        var at = Find(key);
        value = at < 0 ? null : _entries[at].Value;
        return at >= 0;
    }

    /// <summary>True when the key holds a value of exactly this type.</summary>
    public bool TryGet<T>(object key, [MaybeNullWhen(false)] out T value)
    {
        if (this[key] is T found)
        {
            value = found;
            return true;
        }

        value = default;
        return false;
    }

    /// <inheritdoc cref="TryGet{T}(object, out T)"/>
    public bool TryGet<T>(byte key, [MaybeNullWhen(false)] out T value) => TryGet(ByteKey.Of(key), out value);

    /// <summary>The value under the key, for readers that cannot go on without it.</summary>
    /// <exception cref="ProtocolException">The key is missing or holds another type.</exception>
    public T Get<T>(object key) =>
        this[key] is T value
            ? value
            : throw new ProtocolException($"Key {Written(key)} should hold {typeof(T).Name} and holds {this[key]?.GetType().Name ?? "nothing"}.");

    /// <inheritdoc cref="Get{T}(object)"/>
    public T Get<T>(byte key) => Get<T>(ByteKey.Of(key));

    public ArraySegment<KeyValuePair<object, object?>>.Enumerator GetEnumerator() =>
        new ArraySegment<KeyValuePair<object, object?>>(_entries, 0, Count).GetEnumerator();

    IEnumerator<KeyValuePair<object, object?>> IEnumerable<KeyValuePair<object, object?>>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>The content as a reader of a log or of a failed test wants it: {0: 16, 1: {0: 7, 1: [12, 11]}}.</summary>
    public override string ToString()
    {
        var text = new StringBuilder();
        Write(text, this);
        return text.ToString();
    }

    private static object CheckedKey(object key) =>
        key is byte or string ? key : throw new ArgumentException($"A table key is a byte or a string, not the {key.GetType().Name} {key}.");

    private static object? CheckedValue(object? value) =>
        ValueTypes.Knows(value) ? value : throw new ArgumentException($"A table cannot carry {value!.GetType().Name}.");

    private static string Written(object key) => key is string name ? $"\"{name}\"" : $"{key}";

    private static void Write(StringBuilder text, object? value)
    {
        switch (value)
        {
            case null:
                text.Append("null");
                break;
            case string word:
                text.Append('"').Append(word).Append('"');
                break;
            case Table table:
                var between = "";
                text.Append('{');
                foreach (var (key, inner) in table)
                {
                    text.Append(between).Append(Written(key)).Append(": ");
                    Write(text, inner);
                    between = ", ";
                }

                text.Append('}');
                break;
            case Array array:
                text.Append('[');
                for (var i = 0; i < array.Length; i++)
                {
                    text.Append(i == 0 ? "" : ", ");
                    Write(text, array.GetValue(i));
                }

                text.Append(']');
                break;
            default:
                text.Append(value);
                break;
        }
    }

    private int Find(object key)
    {
        if (Count > Few)
            return (_index ??= Indexed()).GetValueOrDefault(key, -1);
        for (var i = 0; i < Count; i++)
            if (_entries[i].Key.Equals(key))
                return i;
        return -1;
    }

    private Dictionary<object, int> Indexed()
    {
        var index = new Dictionary<object, int>(_entries.Length);
        for (var i = 0; i < Count; i++)
            index.Add(_entries[i].Key, i);
        return index;
    }

    private void Append(object key, object? value)
    {
        if (_isFixed)
            throw new InvalidOperationException("The shared empty table stays empty; make a new one.");
        if (Count == _entries.Length)
            Array.Resize(ref _entries, Math.Max(4, 2 * Count));
        _entries[Count] = new(key, value);
        _index?.Add(key, Count);
        Count++;
    }
}
