using System.Globalization;
using System.Text.RegularExpressions;

namespace Protocol.Messages;

/// <summary>
/// What a client looks for in the lobby: C0=500 AND C1=0. Nothing but equal whole numbers joined by AND is understood,
/// and the text never becomes part of a query.
/// </summary>
public sealed partial class RoomFilter
{
    private const int MostConditions = 8;

    private readonly (string Name, long Value)[] _conditions;

    private RoomFilter((string Name, long Value)[] conditions) => _conditions = conditions;

    /// <summary>An empty text lets every room pass.</summary>
    /// <exception cref="ProtocolException">The text is not such a filter.</exception>
    public static RoomFilter Parse(string text)
    {
        if (text.Length == 0)
            return new([]);

        // Each is compared with every room.
        var conditions = text.Split(" AND ");
        return conditions.Length <= MostConditions
            ? new([.. conditions.Select(Condition)])
            : throw new ProtocolException($"A room filter has {conditions.Length} conditions; {MostConditions} are allowed.");
    }

    /// <summary>A yes or no of the room counts as 1 or 0.</summary>
    public bool Passes(Table lobbyProperties) =>
        _conditions.All(condition => Number(lobbyProperties[condition.Name]) == condition.Value);

    private static (string, long) Condition(string text) =>
        Pattern().Match(text) is { Success: true } match
            && long.TryParse(match.Groups[2].ValueSpan, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value)
            ? (match.Groups[1].Value, value)
            : throw new ProtocolException("A room filter is not a list of name=number joined by AND.");

    private static long? Number(object? value) => value switch
    {
        bool yes => yes ? 1 : 0,
        byte or short or int or long => Convert.ToInt64(value),
        _ => null,
    };

    [GeneratedRegex(@"^(\w+)=(-?[0-9]+)\z", RegexOptions.CultureInvariant)]
    private static partial Regex Pattern();
}
