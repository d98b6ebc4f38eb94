using Protocol.Realtime;

namespace Components.FindOpponent;

/// <summary>Follows who comes into the room and who leaves it. How the search stands counts only while its screen is shown.</summary>
public sealed class RoomOpponentSearchProxy(
    ISearchModel searchModel, UpdateStateCommand updateState, SetPlayerDataCommand setData, SetPlayerLeagueInfoCommand setLeagueInfo, RealtimeClient client)
    : IRoomWatcher, IMatchmakingWatcher, IInitialize, IDisposable
{
    private bool _isShown;

    public void Initialize() => client.Register(this);
    public void Dispose() => client.Unregister(this);

    public void Begin()
    {
        _isShown = updateState.IsInitialSearch = true;
        ForgetOpponent();
        InitializeIfInRoom();
    }

    public void End()
    {
        _isShown = false;
        searchModel.State = SearchState.Disabled;
    }

    public void InitializeIfInRoom()
    {
        if (client is not { InRoom: true, CurrentRoom: { } room })
            return;
        searchModel.Prize = room.CustomProperties.SafeExtract(NetworkCodes.RoomCreation.Bank, 0);
        foreach (var player in room.Players)
            UpdateFrom(player, player.CustomProperties);
        UpdateState();
    }

    public void JoinedRoom() => InitializeIfInRoom();

    public void PlayerEntered(Player player)
    {
        UpdateFrom(player, player.CustomProperties);
        UpdateState();
    }

    public void PlayerPropertiesChanged(Player player, Table changed) => UpdateFrom(player, changed);

    /// <summary>What is known of him goes with him, unless they play already.</summary>
    public void PlayerLeft(Player player)
    {
        UpdateState();
        if (searchModel.State != SearchState.AnimatingBet)
            ForgetOpponent();
    }

    /// <summary>The local player's name and balance are his account's, and stay.</summary>
    public void LeftRoom()
    {
        UpdateState();
        searchModel.LocalPlayer.Statistics.Clear();
        searchModel.LocalPlayer.CupPreviewAddress = searchModel.Opponent.CupPreviewAddress = null;
    }

    /// <summary>He has left, or was another match's.</summary>
    private void ForgetOpponent() => setData.Run(searchModel.Opponent, null, null, 0, null);

    private void UpdateState()
    {
        if (_isShown)
            updateState.Run();
    }

    private void UpdateFrom(Player player, Table properties)
    {
        var record = player.IsLocal ? searchModel.LocalPlayer : searchModel.Opponent;
        try
        {
            if (properties[PlayerCustomPropertyNames.LadderStars] is { } stars)
                setLeagueInfo.Run((record, Convert.ToInt32(stars)));
        }
        catch (Exception error) when (error is FormatException or InvalidCastException or OverflowException)
        {
            Debug.LogExceptionForReport(error);
        }
        setData.Run(record, properties);
    }
}
