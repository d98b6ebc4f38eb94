namespace Core;

/// <summary>
/// Knows a server again by its key, which is remembered from the first meeting. Another key is refused until the player
/// says that it is right.
/// </summary>
public sealed class KnownServer
{
    private readonly GameLoop _game;
    private readonly string _name;
    private volatile string _known;
    private volatile string? _refused;

    /// <param name="address">Tells servers apart.</param>
    public KnownServer(GameLoop game, string address)
    {
        (_game, _name) = (game, NameOf(address));
        _known = game.Prefs.Text(_name);
    }

    /// <summary>The server has shown another key the last time.</summary>
    public bool IsAnother => _refused != null;

    /// <summary>Whether the player with these preferences has met a server.</summary>
    public static bool IsKnown(Prefs prefs, string address) => prefs.Has(NameOf(address));

    /// <summary>May be called on any thread.</summary>
    public bool Trusts(string key)
    {
        if (_known.Length == 0)
            Remember(key);
        _refused = key == _known ? null : key;
        return _refused == null;
    }

    public void TrustNewKey()
    {
        if (_refused is { } key)
            Remember(key);
        _refused = null;
    }

    private static string NameOf(string address) => $"ServerKey {address}";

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
