using Protocol.Realtime;

namespace Components.FindOpponent;

/// <summary>Follows who comes into the room and who leaves it.</summary>
public sealed class RoomOpponentSearchProxy(
    ISearchModel searchModel, UpdateStateCommand updateState, SetPlayerDataCommand setData, SetPlayerLeagueInfoCommand setLeagueInfo, RealtimeClient client)
    : IRoomWatcher, IMatchmakingWatcher, IInitialize, IDisposable
{
    public void Initialize()
    {
        client.Register(this);
        InitializeIfInRoom();
    }

    public void Dispose() => client.Unregister(this);

    public void InitializeIfInRoom()
    {
        if (client is not { InRoom: true, CurrentRoom: { } room })
            return;
        searchModel.Prize = room.CustomProperties.SafeExtract(NetworkCodes.RoomCreation.Bank, 0);
        foreach (var player in room.Players)
            UpdateFrom(player, player.CustomProperties);
        updateState.Run();
    }

    public void JoinedRoom() => InitializeIfInRoom();

    public void PlayerEntered(Player player)
    {
        UpdateFrom(player, player.CustomProperties);
        updateState.Run();
    }

    public void PlayerPropertiesChanged(Player player, Table changed) => UpdateFrom(player, changed);

    /// <summary>What is known of him goes with him.</summary>
    public void PlayerLeft(Player player)
    {
        updateState.Run();
        setData.Run(searchModel.Opponent, null, null, 0, null);
    }

    /// <summary>The local player's name and balance are his account's, and stay.</summary>
    public void LeftRoom()
    {
        updateState.Run();
        searchModel.LocalPlayer.Statistics.Clear();
        searchModel.LocalPlayer.CupPreviewAddress = searchModel.Opponent.CupPreviewAddress = null;
    }

    private void UpdateFrom(Player player, Table properties)
    {
        var record = player.IsLocal ? searchModel.LocalPlayer : searchModel.Opponent;
        try
        {
            if (properties[PlayerCustomPropertyNames.LadderStars] is { } stars)
                setLeagueInfo.Run(record, Convert.ToInt32(stars));
            setData.Run(record, properties);
        }
        catch (Exception error) when (error is FormatException or InvalidCastException or OverflowException)
        {
            Debug.LogExceptionForReport(error);
        }
    }
}
