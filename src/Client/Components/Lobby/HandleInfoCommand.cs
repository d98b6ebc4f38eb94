using Protocol.Lobby;

namespace Components.Lobby;

/// <summary>A feature that takes over its part of what the server tells the player about himself.</summary>
public interface IHearsPlayerInfo
{
    /// <param name="isAnotherPlayer">The news before were of somebody else, or there were none.</param>
    void Hear(PlayerInfo info, bool isAnotherPlayer);
}

/// <summary>
/// Brings the news of the player to all features that bind <see cref="IHearsPlayerInfo"/>, in the order of their lines
/// and each message once. One that can't be read as a whole changes nothing.
/// </summary>
public sealed class HandleInfoCommand(IReadOnlyList<IHearsPlayerInfo> features) : MessageCommand<PlayerInfo>
{
    private int _playerId;

    protected override bool OnlyOnce => true;

    public override void Hear(PlayerInfo info)
    {
        var isAnotherPlayer = info.PlayerId != _playerId;
        _playerId = info.PlayerId;
        foreach (var feature in features)
            feature.Hear(info, isAnotherPlayer);
    }
}
