namespace Server.Accounts;

/// <summary>Whom a player knows, by their ids. What concerns two players is changed in both accounts at once.</summary>
public sealed record Friends
{
    /// <summary>So many recent opponents are remembered.</summary>
    public const int MostOpponents = 50;

    /// <summary>So many requests wait for an answer, his own and those of others; a newer one takes the place of the oldest.</summary>
    public const int MostRequests = 50;

    /// <summary>His friends.</summary>
    public IReadOnlyList<int> All { get; init; } = [];

    /// <summary>Who wants to be his friend, the newest first.</summary>
    public IReadOnlyList<FriendRequest> Requests { get; init; } = [];

    /// <summary>Whom he has asked, and who hasn't answered yet.</summary>
    public IReadOnlyList<int> Asked { get; init; } = [];

    /// <summary>When he was given friends by his link lately.</summary>
    public IReadOnlyList<DateTimeOffset> ByLink { get; init; } = [];

    /// <summary>Whom he has met in duels, the newest first.</summary>
    public IReadOnlyList<int> Opponents { get; init; } = [];

    /// <summary>Who became his friend because both had signed in by the same service. That happens once: he may remove them.</summary>
    public IReadOnlyList<int> Imported { get; init; } = [];

    /// <summary>Players who came by his invitation and have played, and for whom he hasn't taken his reward yet.</summary>
    public int Newcomers { get; init; }

    /// <summary>He came by an invitation himself; nobody is rewarded for him again.</summary>
    public bool WasInvited { get; init; }

    /// <summary>Who brought him, while that one's reward waits for this player's first duel.</summary>
    public int? InvitedBy { get; init; }

    /// <summary>With a friend more, and whatever stood between the two answered.</summary>
    public Friends With(int friend) => Without(friend) with { All = [.. All.Where(id => id != friend), friend] };

    /// <summary>Neither friends nor asked.</summary>
    public Friends Without(int other) => this with
    {
        All = [.. All.Where(id => id != other)],
        Requests = [.. Requests.Where(request => request.From != other)],
        Asked = [.. Asked.Where(id => id != other)],
    };

    public Friends Met(int opponent) => this with { Opponents = [opponent, .. Opponents.Where(id => id != opponent).Take(MostOpponents - 1)] };
}

/// <param name="IsNew">The player hasn't looked at it yet.</param>
public sealed record FriendRequest(int From, bool IsNew);
