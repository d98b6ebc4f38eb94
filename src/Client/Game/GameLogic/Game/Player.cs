namespace GameLogic;

public interface IPlayer
{
    bool IsConnected { get; set; }
    string? Username { get; set; }

    /// <summary>Power dice.</summary>
    int Balance { get; set; }

    /// <summary>0 while there is none.</summary>
    int TournamentRank { get; set; }
    IScoreboard Scoreboard { get; }
    PowerDiceSpentInfo PowerDiceInfo { get; }
    INamedDiceProvider DiceProvider { get; }
    INamedCupProvider CupProvider { get; }
}

/// <summary>What the table shows of a player, to be watched.</summary>
public interface IReactivePlayer
{
    ILive<bool> IsConnected { get; }
    ILive<string?> AvatarUrl { get; }
    ILive<string?> Username { get; }

    /// <summary>Power dice.</summary>
    ILive<int> Balance { get; }
    ILive<int> TournamentRank { get; }
    ILive<int> LeagueId { get; }
    ILive<int> LeagueRank { get; }
}

/// <summary>One of the players of the match; on its own the opponent.</summary>
public class Player : IPlayer, IReactivePlayer
{
    private readonly Live<bool> _isConnected = new();
    private readonly Live<int> _rank = new();
    private readonly IIntermediatePlayerInfo _player;
    private readonly IReactiveIntermediatePlayerInfo _playerReactive;

    public Player(IntermediatePlayersInfo players, INamedDiceProvider diceProvider, INamedCupProvider cupProvider)
        : this(players.Opponent, players.OpponentReactive, diceProvider, cupProvider)
    {
    }

    protected Player(
        IIntermediatePlayerInfo player,
        IReactiveIntermediatePlayerInfo playerReactive,
        INamedDiceProvider diceProvider,
        INamedCupProvider cupProvider)
    {
        _player = player;
        _playerReactive = playerReactive;
        DiceProvider = diceProvider;
        CupProvider = cupProvider;
    }

    public bool IsConnected { get => _isConnected.Value; set => _isConnected.Value = value; }
    public string? Username { get => _player.Name; set => _player.Name = value; }
    public int Balance { get => _player.PowerDiceBalance; set => _player.PowerDiceBalance = value; }
    public int TournamentRank { get => _rank.Value; set => _rank.Value = value; }
    public Scoreboard ScoreboardReactive { get; } = new();
    public IScoreboard Scoreboard => ScoreboardReactive;
    public PowerDiceSpentInfo PowerDiceInfo { get; } = new();
    public INamedDiceProvider DiceProvider { get; }
    public INamedCupProvider CupProvider { get; }

    ILive<bool> IReactivePlayer.IsConnected => _isConnected;
    ILive<string?> IReactivePlayer.AvatarUrl => _playerReactive.AvatarUrl;
    ILive<string?> IReactivePlayer.Username => _playerReactive.Name;
    ILive<int> IReactivePlayer.Balance => _playerReactive.PowerDiceBalance;
    ILive<int> IReactivePlayer.TournamentRank => _rank;
    ILive<int> IReactivePlayer.LeagueId => _playerReactive.LeagueId;
    ILive<int> IReactivePlayer.LeagueRank => _playerReactive.Rank;
}

public sealed class LocalPlayer(IntermediatePlayersInfo players, INamedDiceProvider diceProvider, INamedCupProvider cupProvider)
    : Player(players.Local, players.LocalReactive, diceProvider, cupProvider);
