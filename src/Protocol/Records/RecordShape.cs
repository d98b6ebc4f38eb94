using System.Reflection;

namespace Protocol;

/// <summary>How one type of record is laid out in a table, looked up once for the whole run.</summary>
internal sealed class RecordShape
{
    private readonly Type _type;
    private readonly ConstructorInvoker _constructor;
    private readonly Entry[] _entries;

    /// <summary>The same, in the order of their keys.</summary>
    private readonly Entry[] _sent;
    private readonly short _action;

    public RecordShape(Type type)
    {
        _type = type;
        _action = type.GetCustomAttribute<EventAttribute>()?.Action ?? 0;
        var constructor = type.GetConstructors().MaxBy(one => one.GetParameters().Length)
            ?? throw new InvalidOperationException($"{type.Name} has no public constructor.");
        _constructor = ConstructorInvoker.Create(constructor);
        // What happened in a match stands under the first key, so the record's own entries begin behind it.
        var first = _action == 0 ? 0 : 1;
        _entries = [.. constructor.GetParameters().Select((parameter, index) => new Entry(type, parameter, (byte)(first + index)))];
        _sent = [.. _entries.OrderBy(entry => entry.Key is byte number ? number : int.MaxValue)];
    }

    public Table Write(object record)
    {
        var table = new Table();
        if (_action != 0)
            table.Add(0, _action);
        foreach (var entry in _sent)
            if (entry.Property.GetValue(record) is { } value)
                table.Add(entry.Key, entry.Value.Write(value));
            else if (!entry.MayMiss)
                table.Add(entry.Key, null);
        return table;
    }

    public object Read(Table table)
    {
        var values = new object?[_entries.Length];
        foreach (var (index, entry) in _entries.Index())
            values[index] = table[entry.Key] is { } value ? ReadEntry(entry, value)
                : entry.MayMiss ? entry.Default
                : throw new ProtocolException($"{_type.Name}.{entry.Property.Name} (key {entry.Key}) is missing.");
        return _constructor.Invoke(values);
    }

    private object ReadEntry(Entry entry, object value)
    {
        try
        {
            return entry.Value.Read(value);
        }
        catch (ProtocolException error)
        {
            throw new ProtocolException($"{_type.Name}.{entry.Property.Name} (key {entry.Key}): {error.Message}");
        }
    }

    private sealed class Entry(Type type, ParameterInfo parameter, byte place)
    {
        public object Key { get; } = parameter.GetCustomAttribute<KeyAttribute>()?.Value ?? ByteKey.Of(place);
        public PropertyInfo Property { get; } = type.GetProperty(parameter.Name!)!;
        public ValueShape Value { get; } = parameter.GetCustomAttribute<AnyWidthAttribute>() is { } width
            ? ValueShape.Number(parameter.ParameterType, width.OrText)
            : ValueShape.Of(parameter.ParameterType, parameter.GetCustomAttribute<JsonAttribute>());
        public bool MayMiss => parameter.HasDefaultValue;
        public object? Default { get; } = !parameter.HasDefaultValue ? null
            : parameter.DefaultValue ?? (parameter.ParameterType.IsValueType ? Activator.CreateInstance(parameter.ParameterType) : null);
    }
}
