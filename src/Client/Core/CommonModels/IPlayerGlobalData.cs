namespace Core;

/// <summary>The player's account as the server last told it, for those who write it or read it once.</summary>
public interface IPlayerGlobalData
{
    int ChipsBalance { get; set; }
    int PowerDiceBalance { get; set; }
    int GoldBalance { get; set; }
    string? AvatarUrl { get; set; }
    string? Username { get; set; }
    int Level { get; set; }
    int ExpOnLevel { get; set; }

    /// <summary>Experience still needed.</summary>
    int ExpToNextLevel { get; set; }

    /// <summary>Seconds; 0 or less is no membership.</summary>
    int MembershipTimeLeft { get; set; }

    /// <summary>By which service the player signed in.</summary>
    int AccType { get; set; }
    int PlayerId { get; set; }
    int LeagueId { get; set; }

    /// <summary>Within the league; -1 in the top one, which has no ranks.</summary>
    int Rank { get; set; }

    /// <summary>Within the league.</summary>
    int Stars { get; set; }
    bool LastGameIsLost { get; set; }
    int VIPLevel { get; set; }
    int VIPPointsOnLevel { get; set; }

    /// <summary>Points still needed.</summary>
    int VIPPointsToNextLevel { get; set; }

    /// <summary>The free chest offers to skip its wait.</summary>
    bool SkipVIPChestAvailable { get; set; }

    /// <summary>Seconds.</summary>
    int TimeToNextFreePowerDice { get; set; }

    /// <summary>Seconds.</summary>
    int TimeToNextTournament { get; set; }

    /// <summary>The server allows adverts between matches.</summary>
    bool ShowInterstitialAd { get; set; }
}

/// <summary>The same values, to be watched.</summary>
public interface IReactivePlayerGlobalData
{
    ILive<int> ChipsBalance { get; }
    ILive<int> PowerDiceBalance { get; }
    ILive<int> GoldBalance { get; }
    ILive<string?> AvatarUrl { get; }
    ILive<string?> Username { get; }
    ILive<int> Level { get; }
    ILive<int> ExpOnLevel { get; }
    ILive<int> ExpToNextLevel { get; }
    ILive<int> MembershipTimeLeft { get; }
    Live<bool> IsMembershipTimerRunning { get; }
    ILive<int> AccType { get; }
    ILive<int> PlayerId { get; }
    ILive<int> LeagueId { get; }
    ILive<int> Rank { get; }
    ILive<int> Stars { get; }
    ILive<int> VIPLevel { get; }
    ILive<int> VIPPointsOnLevel { get; }
    ILive<int> VIPPointsToNextLevel { get; }
    Live<bool> SkipVIPChestAvailable { get; }
    ILive<int> TimeToNextFreePowerDice { get; }
    Live<bool> IsFreePowerDiceTimerRunning { get; }
    ILive<int> TimeToNextTournament { get; }
    Live<bool> IsTournamentTimerRunning { get; }
}
