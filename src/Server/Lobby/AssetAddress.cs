using Protocol;
using Protocol.Messages;

namespace Server.Lobby;

/// <summary>
/// Two clients may reach one server under different addresses. So the server writes "asset:/avatars/owl.png" wherever it
/// means a picture of its own, and each client gets that with the address under which it came.
/// </summary>
public static class AssetAddress
{
    /// <summary>The address of all assets.</summary>
    public const string Base = "asset:";

    /// <param name="path">Below the address of the assets.</param>
    public static string Of(string path) => $"{Base}/{path}";

    /// <param name="address">That of all assets, as the receiver knows it, without a slash at its end.</param>
    public static string Resolve(string text, string address) =>
        text.StartsWith(Base, StringComparison.Ordinal) ? address + text[Base.Length..] : text;

    public static Notice Resolve(Notice notice, string address) => notice switch
    {
        ServerEvent one => one with { Content = Resolve(one.Content, address) },
        OperationResponse one => one with { Parameters = Resolve(one.Parameters, address) },
        PlayerPropertiesChanged one => one with { Changed = Resolve(one.Changed, address) },
        RoomPropertiesChanged one => one with { Changed = Resolve(one.Changed, address) },
        PlayerEntered one => one with { Properties = Resolve(one.Properties, address) },
        PushNotification one => one with { Data = Resolve(one.Data, address) },
        RoomJoined one => one with
        {
            Properties = Resolve(one.Properties, address),
            Players = [.. one.Players.Select(player => player with { Properties = Resolve(player.Properties, address) })],
        },
        _ => notice,
    };

    /// <summary>The same table when there is nothing to replace: it may be on its way to others as well.</summary>
    private static Table Resolve(Table table, string address)
    {
        Table? resolved = null;
        foreach (var (key, value) in table)
        {
            var now = Resolve(value, address);
            if (ReferenceEquals(now, value))
                continue;
            resolved ??= Copy(table);
            resolved[key] = now;
        }

        return resolved ?? table;
    }

    private static object? Resolve(object? value, string address) => value switch
    {
        string text => Resolve(text, address),
        Table table => Resolve(table, address),
        Table[] tables => Resolve(tables, address),
        _ => value,
    };

    private static Table[] Resolve(Table[] tables, string address)
    {
        Table[]? resolved = null;
        for (var i = 0; i < tables.Length; i++)
        {
            var now = Resolve(tables[i], address);
            if (!ReferenceEquals(now, tables[i]))
                (resolved ??= [.. tables])[i] = now;
        }

        return resolved ?? tables;
    }

    private static Table Copy(Table table)
    {
        var copy = new Table();
        foreach (var (key, value) in table)
            copy.Add(key, value);
        return copy;
    }
}
