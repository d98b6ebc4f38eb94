using Components.CreateGame;
using Protocol.Lobby;

namespace Components.TournamentLobby;

/// <summary>A running tournament as the lobby shows it.</summary>
public sealed class Tournament : ICountdownClient, IDisposable
{
    public Tournament(string id, Clock clock)
    {
        Id = id;
        new Countdown(clock, this).Initialize();
    }

    public string Id { get; }

    /// <summary>A text's key.</summary>
    public string Name { get; private set; } = "";
    public int Order { get; private set; }
    public RewardType BetCurrency { get; private set; }
    public int BetValue { get; private set; }
    public int PrizePool { get; private set; }

    /// <summary>The pool before the last news; 0 when there was only one.</summary>
    public int AnimatePrizePoolFrom { get; private set; }
    public IReadOnlyList<PrizeGroup> RewardsTable { get; private set; } = [];
    public OwnStanding PlayerPosition { get; private set; } = new("", 0, 0, []);

    public Live<int> TimeLeftReactive { get; } = new();
    public Live<bool> IsRunning { get; } = new();

    /// <summary>False while the leaderboard is awaited.</summary>
    public Live<bool> IsLeaderboardButtonActive { get; } = new(true);

    public int TimeLeft
    {
        get => TimeLeftReactive.Value;
        set
        {
            TimeLeftReactive.Value = value;
            IsRunning.Value = value > 0;
        }
    }

    public void Fill(TournamentInfo info)
    {
        (Name, Order) = (info.Name, info.Order);
        (BetCurrency, BetValue) = (info.Bets[0].Currency, info.Bets[0].Value);
        (AnimatePrizePoolFrom, PrizePool) = (PrizePool, info.Pools[0].Value);
        (RewardsTable, PlayerPosition, TimeLeft) = (info.Groups, info.Own, info.SecondsLeft);
    }

    /// <summary>Stops its countdown.</summary>
    public void Dispose() => IsRunning.Value = false;
}

/// <summary>The running tournaments, and which of them the player looks at.</summary>
public sealed class TournamentCollection(Clock clock)
{
    private readonly List<Tournament> _tournaments = [];

    public IReadOnlyList<Tournament> Tournaments => _tournaments;

    public Live<int> TournamentCount { get; } = new();

    /// <summary>A place in the list, not a tournament; -1 for none.</summary>
    public Live<int> CurrentTableReactive { get; } = new();
    public int CurrentTable { get => CurrentTableReactive.Value; set => CurrentTableReactive.Value = value; }

    /// <summary>After each news, when everything stands.</summary>
    public event Action? Reloaded;

    public Tournament? Current => _tournaments.ElementAtOrDefault(CurrentTable);

    public Tournament? Find(string id) => _tournaments.Find(one => one.Id == id);

    public Tournament Add(string id)
    {
        var added = new Tournament(id, clock);
        _tournaments.Add(added);
        TournamentCount.Value = _tournaments.Count;
        return added;
    }

    public void Remove(string id)
    {
        if (Find(id) is not { } removed)
            return;
        removed.Dispose();
        _tournaments.Remove(removed);
        TournamentCount.Value = _tournaments.Count;
    }

    public void Sort() => _tournaments.Sort((one, other) => one.Order.CompareTo(other.Order));

    public void Reload() => Reloaded?.Invoke();
}

/// <summary>The tournament in which the player plays next.</summary>
public sealed class TournamentCreation : ITournamentRoomCreation
{
    public string TournamentID { get; set; } = "";
    public int Bet { get; set; }
    public RewardType Currency { get; set; }
}
