namespace Core;

public static class TableExtensions
{
    /// <summary>The value under the key if it is of exactly this type: a 16-bit number is no <c>int</c>.</summary>
    /// <param name="defaultValue">Where there is no such value, or no table.</param>
    public static T SafeExtract<T>(this IReadOnlyDictionary<object, object?>? table, object key, T defaultValue) =>
        table != null && table.TryGetValue(key, out var value) && value is T found ? found : defaultValue;

    /// <param name="nullValue">Where the key is there and says nothing.</param>
    public static T SafeExtract<T>(this IReadOnlyDictionary<object, object?>? table, object key, T defaultValue, T nullValue) =>
        table != null && table.TryGetValue(key, out var value) && value == null ? nullValue : table.SafeExtract(key, defaultValue);
}
