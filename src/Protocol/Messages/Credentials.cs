using System.Diagnostics.CodeAnalysis;
using Protocol;

namespace Protocol.Messages;

/// <summary>
/// Who logs in: a user id and named parameters, which travel in the order in which they were added, as a query string.
/// They say who somebody is, so nothing of them ever appears in <see cref="ToString"/>.
/// </summary>
public sealed class Credentials(string userId)
{
    private readonly OrderedDictionary<string, string> _parameters = [];

    public string UserId { get; } = userId;

    public IReadOnlyDictionary<string, string> Parameters => _parameters;

    /// <summary>The parameter, or an empty text when it was not sent.</summary>
    public string this[string name] => _parameters.GetValueOrDefault(name, "");

    /// <summary>Adds a parameter; a value that is not set is sent as an empty text.</summary>
    public void Add(string name, string? value) => _parameters.Add(name, value ?? "");

    public override string ToString() => "credentials";

    internal string ToQuery() =>
        string.Join('&', _parameters.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"));

    internal static Credentials FromQuery(string userId, string query)
    {
        var credentials = new Credentials(userId);
        foreach (var pair in query.Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            var sides = pair.Split('=');
            if (sides.Length != 2 || !credentials._parameters.TryAdd(Uri.UnescapeDataString(sides[0]), Uri.UnescapeDataString(sides[1])))
                throw new ProtocolException("The login parameters are not a list of different names with their values.");
        }

        return credentials;
    }
}
