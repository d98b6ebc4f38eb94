using System.Text.Json.Serialization;
using Protocol.Lobby;

namespace Server.Accounts;

/// <summary>How far a player is in the season pass.</summary>
public sealed record SeasonProgress
{
    /// <summary>The season he is in. When it is over he stays as long as there is something for him to collect.</summary>
    public int Season { get; init; }

    /// <summary>The season that runs.</summary>
    public int Running { get; init; }

    public int Points { get; init; }

    /// <summary>What he has won since his season was over; it counts for the next one.</summary>
    public int LaterPoints { get; init; }

    /// <summary>The pass he has bought for this season.</summary>
    public PremiumPassTypes Pass { get; init; }

    /// <summary>Ids of the rewards he has collected.</summary>
    public IReadOnlyList<int> Claimed { get; init; } = [];

    /// <summary>When he may watch an advert for points again; null for now.</summary>
    public DateTimeOffset? AdvertAt { get; init; }

    [JsonIgnore]
    public bool IsOver => Season < Running;

    public SeasonProgress With(int points) => IsOver
        ? this with { LaterPoints = Account.Sum(LaterPoints, points) }
        : this with { Points = Account.Sum(Points, points) };

    /// <summary>The season that runs, from its beginning. What he missed meanwhile is skipped.</summary>
    public SeasonProgress Next() => new() { Season = Running, Running = Running, Points = LaterPoints };
}
