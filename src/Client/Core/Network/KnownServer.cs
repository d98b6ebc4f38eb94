namespace Core;

/// <summary>
/// Lets a player speak with the server for which he has come, and with no other. All that he has there is opened by what he
/// says to it, so whoever shows another key hears nothing: a player of that server's own comes in his place.
/// </summary>
/// <param name="key">Null for a server that was silent when its player was looked for.</param>
/// <param name="changesPlayer">Hears the key of the server whose player has to come.</param>
public sealed class KnownServer(GameLoop game, string? key, Action<string> changesPlayer)
{
    private volatile string? _refused;
    private int _isHere;

    /// <summary>Whether a player from here has met the server with this key. He comes without a question. Asked on any thread.</summary>
    public Func<string, bool> IsMet { get; init; } = _ => false;

    /// <summary>Hears once, on any thread, that the player's server is there.</summary>
    public Action Meets { get; init; } = () => { };

    /// <summary>The server has shown another key the last time, and the player hasn't said yet that it is right.</summary>
    public bool IsAnother => key != null && _refused != null;

    /// <summary>May be called on any thread.</summary>
    public bool Trusts(string shown)
    {
        _refused = shown == key ? null : shown;
        if (key == null || (_refused != null && IsMet(shown)))
            game.Post(() => changesPlayer(shown));
        if (_refused != null)
            return false;
        if (Interlocked.Exchange(ref _isHere, 1) == 0)
            Meets();
        return true;
    }

    public void TrustNewKey()
    {
        if (_refused is { } shown)
            changesPlayer(shown);
    }
}
