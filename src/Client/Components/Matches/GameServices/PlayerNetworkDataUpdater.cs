using Protocol.Realtime;

namespace Components.GameServices;

/// <summary>Keeps the records of both players in step with the room.</summary>
public sealed class PlayerNetworkDataUpdater(IPlayerGlobalData globalData, IntermediatePlayersInfo players, RealtimeClient client)
    : IRoomWatcher, IMatchmakingWatcher, IInitialize
{
    private const int Nobody = -1;

    public void Initialize() => client.Register(this);

    public void PlayerEntered(Player player) => players.Opponent.IsInRoom = true;
    public void PlayerLeft(Player player) => players.Opponent.IsInRoom = false;

    public void PlayerPropertiesChanged(Player player, Table changed)
    {
        var opponent = players.Opponent;
        if (player.IsLocal)
            globalData.ChipsBalance = changed.SafeExtract(PlayerCustomPropertyNames.ChipsBalance, globalData.ChipsBalance);
        if (changed[PlayerCustomPropertyNames.Relations] is bool areFriends)
            (opponent.IsFriend, opponent.IsAsked) = (areFriends, false);
        if (!player.IsLocal)
            opponent.PlayerId = changed.SafeExtract(PlayerCustomPropertyNames.PlayerId, opponent.PlayerId);

        var record = player.IsLocal ? players.Local : opponent;
        record.SetReady(changed.SafeExtract(PlayerCustomPropertyNames.Ready, record.IsReady, nullValue: false), sendToServer: false);
    }

    public void JoinedRoom()
    {
        players.Local.IsInRoom = true;
        // Whoever comes back after a lost connection may have asked for another match before.
        foreach (var player in client.CurrentRoom?.Players ?? [])
            (player.IsLocal ? players.Local : players.Opponent).SetReady(player.CustomProperties[PlayerCustomPropertyNames.Ready] is true, sendToServer: false);
        if (client.CurrentRoom is not { PlayerCount: > 1 })
            return;
        players.Opponent.IsInRoom = true;
        players.Opponent.PlayerId = Nobody;
    }

    public void LeftRoom()
    {
        // His own place first: who has lost his connection mustn't see that the other one has gone.
        players.Local.IsInRoom = false;
        players.Opponent.IsInRoom = false;
        players.Opponent.PlayerId = Nobody;
        // Whoever was ready was so for this room.
        players.Local.SetReady(false, sendToServer: false);
        players.Opponent.SetReady(false, sendToServer: false);
    }
}
