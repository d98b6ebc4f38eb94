namespace Core;

/// <summary>
/// Knows a server again by its key, which is remembered from the first meeting. Another key is refused until the player
/// says that it is right.
/// </summary>
public sealed class KnownServer
{
    private readonly GameLoop _game;
    private readonly string _name;

    /// <summary>Set where the player knows the server from another address.</summary>
    private readonly string? _meeting;
    private volatile string _known;
    private volatile string? _refused;

    /// <param name="address">Tells servers apart.</param>
    public KnownServer(GameLoop game, string address)
    {
        (_game, _name) = (game, NameOf(address));
        _known = game.Prefs.Text(_name);
        if (_known.Length > 0 || !game.Prefs.Has(MeetingAt(address)))
            return;
        _meeting = MeetingAt(address);
        _known = game.Prefs.Text(_meeting);
    }

    /// <summary>Whether the server with this key knows another player from here, who met it at another address. Asked on any thread.</summary>
    public Func<string, bool> KnowsAnother { get; init; } = _ => false;

    /// <summary>Hears that the game has to begin anew: for whom the server with this key knows, or with null for a new player.</summary>
    public Action<string?> ChangesPlayer { get; init; } = _ => { };

    /// <summary>The server has shown another key the last time.</summary>
    public bool IsAnother => _refused != null;

    /// <summary>Whether the player with these preferences has met a server.</summary>
    public static bool IsKnown(Prefs prefs, string address) => prefs.Has(NameOf(address)) || prefs.Has(MeetingAt(address));

    /// <param name="key">Null for that of any server.</param>
    /// <inheritdoc cref="IsKnown"/>
    public static bool HasMet(Prefs prefs, string? key = null) =>
        prefs.Keys.Any(name => name.StartsWith(NameOf(""), StringComparison.Ordinal) && (key == null || prefs.Text(name) == key));

    /// <summary>The key of the server that the player has met at this address and knows from another one; otherwise null.</summary>
    public static string? MetAt(Prefs prefs, string address) => prefs.Text(MeetingAt(address)) is { Length: > 0 } key ? key : null;

    /// <summary>At this address the player has met a server that he knows from another one, and takes no other.</summary>
    public static void Meet(Prefs prefs, string address, string key)
    {
        prefs.Set(MeetingAt(address), key);
        prefs.Save();
    }

    /// <summary>May be called on any thread.</summary>
    public bool Trusts(string key)
    {
        if (_known.Length == 0 && KnowsAnother(key))
        {
            _game.Post(() => ChangesPlayer(key));
            return false;
        }

        if (_known.Length == 0)
            Remember(key);
        _refused = key == _known ? null : key;
        return _refused == null;
    }

    public void TrustNewKey()
    {
        if (_meeting != null)
        {
            // Somebody may have passed him on to that server once, to hear by which id it knows him. So he comes here as a new player.
            _game.Prefs.Delete(_meeting);
            ChangesPlayer(null);
            return;
        }

        if (_refused is { } key)
            Remember(key);
        _refused = null;
    }

    private static string NameOf(string address) => $"ServerKey {address}";

    private static string MeetingAt(string address) => $"SameServer {address}";

    private void Remember(string key)
    {
        _known = key;
        _game.Post(() =>
        {
            _game.Prefs.Set(_name, key);
            _game.Prefs.Save();
        });
    }
}
