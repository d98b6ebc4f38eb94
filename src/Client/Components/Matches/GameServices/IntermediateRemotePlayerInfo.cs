namespace Components.GameServices;

/// <summary>The opponent, as far as the server tells of him.</summary>
public sealed class IntermediateRemotePlayerInfo : IIntermediateRemotePlayerInfo, IReactiveIntermediateRemotePlayerInfo
{
    private readonly Live<string?> _name = new();
    private readonly Live<string?> _avatarUrl = new();
    private readonly Live<string?> _cupPreviewAddress = new();
    private readonly Live<string?> _diceName = new();
    private readonly Live<int> _powerDiceBalance = new();
    private readonly Live<bool> _isReady = new();
    private readonly Live<bool> _isInRoom = new();
    private readonly Live<int> _leagueId = new();
    private readonly Live<int> _rank = new();
    private readonly Live<bool> _isFriend = new();
    private readonly Live<bool> _isAsked = new();
    private readonly Live<int> _playerId = new();

    public string? Name { get => _name.Value; set => _name.Value = value; }
    public string? AvatarUrl { get => _avatarUrl.Value; set => _avatarUrl.Value = value; }
    public string? CupPreviewAddress { get => _cupPreviewAddress.Value; set => _cupPreviewAddress.Value = value; }
    public string? DiceName { get => _diceName.Value; set => _diceName.Value = value; }
    public int PowerDiceBalance { get => _powerDiceBalance.Value; set => _powerDiceBalance.Value = value; }
    public bool IsReady { get => _isReady.Value; set => _isReady.Value = value; }
    public bool IsInRoom { get => _isInRoom.Value; set => _isInRoom.Value = value; }
    public int LeagueId { get => _leagueId.Value; set => _leagueId.Value = value; }
    public int Rank { get => _rank.Value; set => _rank.Value = value; }
    public int PlayerId { get => _playerId.Value; set => _playerId.Value = value; }
    public bool IsFriend { get => _isFriend.Value; set => _isFriend.Value = value; }
    public bool IsAsked { get => _isAsked.Value; set => _isAsked.Value = value; }
    public LiveList<Stat> Statistics { get; } = new();

    ILive<string?> IReactiveIntermediatePlayerInfo.Name => _name;
    ILive<string?> IReactiveIntermediatePlayerInfo.AvatarUrl => _avatarUrl;
    ILive<string?> IReactiveIntermediatePlayerInfo.CupPreviewAddress => _cupPreviewAddress;
    ILive<string?> IReactiveIntermediatePlayerInfo.DiceName => _diceName;
    ILive<int> IReactiveIntermediatePlayerInfo.PowerDiceBalance => _powerDiceBalance;
    ILive<bool> IReactiveIntermediatePlayerInfo.IsReady => _isReady;
    ILive<bool> IReactiveIntermediatePlayerInfo.IsInRoom => _isInRoom;
    ILive<int> IReactiveIntermediatePlayerInfo.LeagueId => _leagueId;
    ILive<int> IReactiveIntermediatePlayerInfo.Rank => _rank;
    ILive<bool> IReactiveIntermediateRemotePlayerInfo.IsFriend => _isFriend;
    ILive<bool> IReactiveIntermediateRemotePlayerInfo.IsAsked => _isAsked;
    ILive<int> IReactiveIntermediateRemotePlayerInfo.PlayerId => _playerId;

    public void SetReady(bool value, bool sendToServer) => IsReady = value;
}
