using Protocol.Realtime;

namespace Components.GameServices;

/// <summary>The player at this screen. His name, picture and balances are those of his account, not a copy.</summary>
public sealed class IntermediateLocalPlayerInfo(IPlayerGlobalData globalData, IReactivePlayerGlobalData reactiveGlobalData, RealtimeClient client)
    : IIntermediatePlayerInfo, IReactiveIntermediatePlayerInfo
{
    private readonly Live<string?> _cupPreviewAddress = new();
    private readonly Live<string?> _diceName = new();
    private readonly Live<bool> _isReady = new();
    private readonly Live<bool> _isInRoom = new();

    public string? Name { get => globalData.Username; set => globalData.Username = value; }
    public string? AvatarUrl { get => globalData.AvatarUrl; set => globalData.AvatarUrl = value; }
    public int PowerDiceBalance { get => globalData.PowerDiceBalance; set => globalData.PowerDiceBalance = value; }
    public int LeagueId { get => globalData.LeagueId; set => globalData.LeagueId = value; }
    public int Rank { get => globalData.Rank; set => globalData.Rank = value; }
    public string? CupPreviewAddress { get => _cupPreviewAddress.Value; set => _cupPreviewAddress.Value = value; }
    public string? DiceName { get => _diceName.Value; set => _diceName.Value = value; }
    public bool IsReady => _isReady.Value;
    public bool IsInRoom { get => _isInRoom.Value; set => _isInRoom.Value = value; }
    public LiveList<Stat> Statistics { get; } = new();

    ILive<string?> IReactiveIntermediatePlayerInfo.Name => reactiveGlobalData.Username;
    ILive<string?> IReactiveIntermediatePlayerInfo.AvatarUrl => reactiveGlobalData.AvatarUrl;
    ILive<string?> IReactiveIntermediatePlayerInfo.CupPreviewAddress => _cupPreviewAddress;
    ILive<string?> IReactiveIntermediatePlayerInfo.DiceName => _diceName;
    ILive<int> IReactiveIntermediatePlayerInfo.PowerDiceBalance => reactiveGlobalData.PowerDiceBalance;
    ILive<bool> IReactiveIntermediatePlayerInfo.IsReady => _isReady;
    ILive<bool> IReactiveIntermediatePlayerInfo.IsInRoom => _isInRoom;
    ILive<int> IReactiveIntermediatePlayerInfo.LeagueId => reactiveGlobalData.LeagueId;
    ILive<int> IReactiveIntermediatePlayerInfo.Rank => reactiveGlobalData.Rank;

    public void SetReady(bool value, bool sendToServer)
    {
        if (sendToServer)
            client.SetPlayerProperties(new Table { { PlayerCustomPropertyNames.Ready, value } });
        _isReady.Value = value;
    }
}
