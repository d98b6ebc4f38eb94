namespace Core;

/// <summary>
/// The player's account as the server last told it. The server decides every value; here they are only shown. A timer
/// runs as soon as it gets a time; whoever counts it down switches it off again.
/// </summary>
public sealed class PlayerGlobalData : IPlayerGlobalData, IReactivePlayerGlobalData
{
    private readonly Live<int> _chipsBalance = new();
    private readonly Live<int> _powerDiceBalance = new();
    private readonly Live<int> _goldBalance = new();
    private readonly Live<string?> _avatarUrl = new();
    private readonly Live<string?> _username = new();
    private readonly Live<int> _level = new();
    private readonly Live<int> _expOnLevel = new();
    private readonly Live<int> _expToNextLevel = new();
    private readonly Live<int> _membershipTimeLeft = new();
    private readonly Live<bool> _isMembershipTimerRunning = new();
    private readonly Live<int> _accType = new();
    private readonly Live<int> _playerId = new();
    private readonly Live<int> _leagueId = new();
    private readonly Live<int> _rank = new();
    private readonly Live<int> _stars = new();
    private readonly Live<int> _vipLevel = new();
    private readonly Live<int> _vipPointsOnLevel = new();
    private readonly Live<int> _vipPointsToNextLevel = new();
    private readonly Live<bool> _skipVIPChestAvailable = new();
    private readonly Live<int> _timeToNextFreePowerDice = new();
    private readonly Live<bool> _isFreePowerDiceTimerRunning = new();
    private readonly Live<int> _timeToNextTournament = new();
    private readonly Live<bool> _isTournamentTimerRunning = new();

    public PlayerGlobalData()
    {
        _membershipTimeLeft.Subscribe(seconds => StartTimer(_isMembershipTimerRunning, seconds));
        _timeToNextFreePowerDice.Subscribe(seconds => StartTimer(_isFreePowerDiceTimerRunning, seconds));
        _timeToNextTournament.Subscribe(seconds => StartTimer(_isTournamentTimerRunning, seconds));
    }

    public int ChipsBalance { get => _chipsBalance.Value; set => _chipsBalance.Value = value; }
    public int PowerDiceBalance { get => _powerDiceBalance.Value; set => _powerDiceBalance.Value = value; }
    public int GoldBalance { get => _goldBalance.Value; set => _goldBalance.Value = value; }
    public string? AvatarUrl { get => _avatarUrl.Value; set => _avatarUrl.Value = value; }
    public string? Username { get => _username.Value; set => _username.Value = value; }
    public int Level { get => _level.Value; set => _level.Value = value; }
    public int ExpOnLevel { get => _expOnLevel.Value; set => _expOnLevel.Value = value; }
    public int ExpToNextLevel { get => _expToNextLevel.Value; set => _expToNextLevel.Value = value; }
    public int MembershipTimeLeft { get => _membershipTimeLeft.Value; set => _membershipTimeLeft.Value = value; }
    public int AccType { get => _accType.Value; set => _accType.Value = value; }
    public int PlayerId { get => _playerId.Value; set => _playerId.Value = value; }
    public int LeagueId { get => _leagueId.Value; set => _leagueId.Value = value; }
    public int Rank { get => _rank.Value; set => _rank.Value = value; }
    public int Stars { get => _stars.Value; set => _stars.Value = value; }
    public bool LastGameIsLost { get; set; }
    public int VIPLevel { get => _vipLevel.Value; set => _vipLevel.Value = value; }
    public int VIPPointsOnLevel { get => _vipPointsOnLevel.Value; set => _vipPointsOnLevel.Value = value; }
    public int VIPPointsToNextLevel { get => _vipPointsToNextLevel.Value; set => _vipPointsToNextLevel.Value = value; }
    public bool SkipVIPChestAvailable { get => _skipVIPChestAvailable.Value; set => _skipVIPChestAvailable.Value = value; }
    public int TimeToNextFreePowerDice { get => _timeToNextFreePowerDice.Value; set => _timeToNextFreePowerDice.Value = value; }
    public int TimeToNextTournament { get => _timeToNextTournament.Value; set => _timeToNextTournament.Value = value; }
    public bool ShowInterstitialAd { get; set; }

    ILive<int> IReactivePlayerGlobalData.ChipsBalance => _chipsBalance;
    ILive<int> IReactivePlayerGlobalData.PowerDiceBalance => _powerDiceBalance;
    ILive<int> IReactivePlayerGlobalData.GoldBalance => _goldBalance;
    ILive<string?> IReactivePlayerGlobalData.AvatarUrl => _avatarUrl;
    ILive<string?> IReactivePlayerGlobalData.Username => _username;
    ILive<int> IReactivePlayerGlobalData.Level => _level;
    ILive<int> IReactivePlayerGlobalData.ExpOnLevel => _expOnLevel;
    ILive<int> IReactivePlayerGlobalData.ExpToNextLevel => _expToNextLevel;
    ILive<int> IReactivePlayerGlobalData.MembershipTimeLeft => _membershipTimeLeft;
    Live<bool> IReactivePlayerGlobalData.IsMembershipTimerRunning => _isMembershipTimerRunning;
    ILive<int> IReactivePlayerGlobalData.AccType => _accType;
    ILive<int> IReactivePlayerGlobalData.PlayerId => _playerId;
    ILive<int> IReactivePlayerGlobalData.LeagueId => _leagueId;
    ILive<int> IReactivePlayerGlobalData.Rank => _rank;
    ILive<int> IReactivePlayerGlobalData.Stars => _stars;
    ILive<int> IReactivePlayerGlobalData.VIPLevel => _vipLevel;
    ILive<int> IReactivePlayerGlobalData.VIPPointsOnLevel => _vipPointsOnLevel;
    ILive<int> IReactivePlayerGlobalData.VIPPointsToNextLevel => _vipPointsToNextLevel;
    Live<bool> IReactivePlayerGlobalData.SkipVIPChestAvailable => _skipVIPChestAvailable;
    ILive<int> IReactivePlayerGlobalData.TimeToNextFreePowerDice => _timeToNextFreePowerDice;
    Live<bool> IReactivePlayerGlobalData.IsFreePowerDiceTimerRunning => _isFreePowerDiceTimerRunning;
    ILive<int> IReactivePlayerGlobalData.TimeToNextTournament => _timeToNextTournament;
    Live<bool> IReactivePlayerGlobalData.IsTournamentTimerRunning => _isTournamentTimerRunning;

    private static void StartTimer(Live<bool> isRunning, int seconds)
    {
        if (seconds > 0)
            isRunning.Value = true;
    }
}
