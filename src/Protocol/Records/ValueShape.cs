using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using Protocol.Wire;

namespace Protocol;

/// <summary>How values of one type travel: as which type the wire knows, and the way there and back.</summary>
/// <param name="Wire">The type on the way.</param>
[UnconditionalSuppressMessage("AOT", "IL3050", Justification = "Lists hold records, texts, or numbers of a kind that the wire knows as lists.")]
internal sealed record ValueShape(Type Wire, Func<object, object> Write, Func<object, object> Read)
{
    public static ValueShape Of(Type type, JsonAttribute? json)
    {
        if (json == null)
            return Of(type);
        if (!json.Each)
            return Json(type);
        var item = ItemOf(type) ?? throw new InvalidOperationException($"{type.Name} is no list, so it has no texts for each entry.");
        return Many(type, item, Json(item));
    }

    /// <summary>A number that is sent as its own type and read from any whole one.</summary>
    public static ValueShape Number(Type type, bool orText)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        return new ValueShape(type, Same, value =>
        {
            if (orText && value is string text && long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
                value = number;
            if (value is not (byte or short or int or long))
                throw new ProtocolException($"It should be a whole number and is {value.GetType().Name}.");
            try
            {
                return Convert.ChangeType(value, type, null);
            }
            catch (OverflowException)
            {
                throw new ProtocolException($"{value} is too large for {type.Name}.");
            }
        });
    }

    private static ValueShape Of(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (ValueTypes.Knows(type))
            return new ValueShape(type, Same, value => Exactly(type, value));
        if (type.IsEnum)
        {
            var number = Enum.GetUnderlyingType(type);
            return new ValueShape(number, value => Convert.ChangeType(value, number, null), value => Enum.ToObject(type, Exactly(number, value)));
        }
        if (NamedItemOf(type) is { } named)
            return Named(type, named);
        if (ItemOf(type) is { } item)
            return Many(type, item, Of(item));
        return type.IsDefined(typeof(RowAttribute)) ? Row(type) : Record(type);
    }

    private static object Same(object value) => value;

    private static object Exactly(Type type, object value) =>
        value.GetType() == type ? value : throw new ProtocolException($"It should be {type.Name} and is {value.GetType().Name}.");

    /// <summary>Looked up at the first use, since a record may hold others of its own type.</summary>
    private static ValueShape Record(Type type) =>
        new(typeof(Table), value => TableRecord.ShapeOf(type).Write(value), value => TableRecord.ShapeOf(type).Read((Table)Exactly(typeof(Table), value)));

    private static ValueShape Json(Type type) => new(
        typeof(string),
        value => JsonSerializer.Serialize(value, MessageJson.Shared.GetTypeInfo(type)),
        value =>
        {
            try
            {
                return JsonSerializer.Deserialize((string)Exactly(typeof(string), value), MessageJson.Shared.GetTypeInfo(type)) ?? throw new ProtocolException($"It says no {type.Name}.");
            }
            catch (JsonException error)
            {
                throw new ProtocolException($"It is no {type.Name}: {error.Message}");
            }
        });

    private static ValueShape Many(Type type, Type item, ValueShape shape)
    {
        var wire = shape.Wire.MakeArrayType();
        return new ValueShape(
            wire,
            value => Copy(((System.Collections.IEnumerable)value).Cast<object>().ToArray(), shape.Wire, shape.Write),
            value => Copy((Array)Exactly(wire, value), item, shape.Read))
        {
            // Lists are read as arrays, which every interface of a list accepts.
            Wire = type.IsAssignableFrom(item.MakeArrayType()) ? wire : throw new InvalidOperationException($"Write {type.Name} as IReadOnlyList<{item.Name}>."),
        };
    }

    private static ValueShape Row(Type type)
    {
        var constructor = type.GetConstructors().MaxBy(one => one.GetParameters().Length)!;
        var make = ConstructorInvoker.Create(constructor);
        var properties = constructor.GetParameters().Select(parameter => type.GetProperty(parameter.Name!)!).ToArray();
        var shape = Of(properties[0].PropertyType);
        var wire = shape.Wire.MakeArrayType();
        return new ValueShape(
            wire,
            value => Copy(properties.Select(property => property.GetValue(value)!).ToArray(), shape.Wire, shape.Write),
            value =>
            {
                var row = (Array)Exactly(wire, value);
                return row.Length >= properties.Length
                    ? make.Invoke([.. row.Cast<object>().Take(properties.Length).Select(shape.Read)])
                    : throw new ProtocolException($"It should hold {properties.Length} values and holds {row.Length}.");
            });
    }

    /// <summary>A table whose keys are names.</summary>
    private static ValueShape Named(Type type, Type item)
    {
        var shape = Of(item);
        var dictionary = typeof(OrderedDictionary<,>).MakeGenericType(typeof(string), item);
        if (!type.IsAssignableFrom(dictionary))
            throw new InvalidOperationException($"Write {type.Name} as IReadOnlyDictionary<string, {item.Name}>.");
        return new ValueShape(typeof(Table), Write, Read);

        object Write(object value)
        {
            var table = new Table();
            foreach (System.Collections.DictionaryEntry entry in new NamedEntries(value))
                table.Add(entry.Key, shape.Write(entry.Value!));
            return table;
        }

        object Read(object value)
        {
            var read = (System.Collections.IDictionary)Activator.CreateInstance(dictionary)!;
            foreach (var (key, one) in (Table)Exactly(typeof(Table), value))
                read.Add(key as string ?? throw new ProtocolException($"{key} is no name."), one == null ? null : shape.Read(one));
            return read;
        }
    }

    private static Array Copy(Array from, Type item, Func<object, object> change)
    {
        var copy = Array.CreateInstance(item, from.Length);
        for (var i = 0; i < from.Length; i++)
            copy.SetValue(change(from.GetValue(i) ?? throw new ProtocolException($"Its entry {i} is missing.")), i);
        return copy;
    }

    private static Type? ItemOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() is var open && (open == typeof(IReadOnlyList<>) || open == typeof(IReadOnlyCollection<>) || open == typeof(IEnumerable<>))
            ? type.GetGenericArguments()[0] : null;

    private static Type? NamedItemOf(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IReadOnlyDictionary<,>) && type.GetGenericArguments()[0] == typeof(string)
            ? type.GetGenericArguments()[1] : null;

    /// <summary>The entries of any dictionary with names, whatever its class.</summary>
    private sealed class NamedEntries(object dictionary) : System.Collections.IEnumerable
    {
        public System.Collections.IEnumerator GetEnumerator() => dictionary is System.Collections.IDictionary plain
            ? plain.GetEnumerator()
            : throw new InvalidOperationException($"{dictionary.GetType().Name} can't be sent; hand in a Dictionary.");
    }
}
