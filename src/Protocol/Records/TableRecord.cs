using System.Collections.Concurrent;
using System.Reflection;

namespace Protocol;

/// <summary>
/// Turns a record into the table that travels, and back, so that a message is described once for both ends. Each
/// parameter of the record is an entry. One with a default value may be missing: null isn't sent, and what doesn't come
/// has the default. Everything else must be there, with exactly its type. Entries that the record doesn't know are passed over.
/// </summary>
public static class TableRecord
{
    private static readonly ConcurrentDictionary<Type, RecordShape> _shapes = new();

    public static Table ToTable<T>(T record) where T : notnull => ShapeOf(record.GetType()).Write(record);

    /// <exception cref="ProtocolException">Something is missing or of another type than agreed.</exception>
    public static T Read<T>(Table table) where T : notnull => (T)ShapeOf(typeof(T)).Read(table);

    /// <summary>
    /// Looks up how everything that the server tells is laid out, for which the first message of each kind would wait. May be
    /// called on any thread.
    /// </summary>
    public static void Prepare()
    {
        foreach (var type in typeof(TableRecord).Assembly.GetTypes())
            if (type.IsDefined(typeof(EventAttribute), inherit: false))
                ShapeOf(type);
        MessageJson.Prepare();
    }

    /// <summary>The attribute that says what kind of message a record is, such as <see cref="EventAttribute"/>.</summary>
    public static TAttribute Kind<T, TAttribute>() where TAttribute : Attribute =>
        Kinds<T, TAttribute>.Found
        ?? throw new InvalidOperationException($"{typeof(T).Name} needs [{typeof(TAttribute).Name.Replace("Attribute", "", StringComparison.Ordinal)}(...)] to be sent or heard.");

    internal static RecordShape ShapeOf(Type type) => _shapes.GetOrAdd(type, static one => new RecordShape(one));

    private static class Kinds<T, TAttribute> where TAttribute : Attribute
    {
        public static readonly TAttribute? Found = typeof(T).GetCustomAttribute<TAttribute>();
    }
}
