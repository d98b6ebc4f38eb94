namespace Components.GameServices;

/// <summary>One line of what the opponent shows of himself.</summary>
/// <param name="Key">Part of the name of its text.</param>
public sealed record Stat(string Key, string Value);

/// <summary>A player as everybody needs him between the search for an opponent and the result.</summary>
public interface IIntermediatePlayerInfo
{
    string? Name { get; set; }
    string? AvatarUrl { get; set; }
    int PowerDiceBalance { get; set; }

    /// <summary>Address of the picture of his cup.</summary>
    string? CupPreviewAddress { get; set; }

    /// <summary>What the server calls the skin of his dice.</summary>
    string? DiceName { get; set; }

    /// <summary>He wants the match to begin.</summary>
    bool IsReady { get; }
    int LeagueId { get; set; }

    /// <summary>Within the league; -1 in the top one.</summary>
    int Rank { get; set; }
    bool IsInRoom { get; set; }

    /// <param name="sendToServer">Tells the others too, where the player is the local one.</param>
    void SetReady(bool value, bool sendToServer);

    LiveList<Stat> Statistics { get; }
}

public interface IIntermediateRemotePlayerInfo : IIntermediatePlayerInfo
{
    /// <summary>-1 while nobody is known.</summary>
    int PlayerId { get; set; }
    bool IsFriend { get; set; }

    /// <summary>The player has asked for his friendship, and the server has said no more of it.</summary>
    bool IsAsked { get; set; }
}

/// <summary>The same, to be watched.</summary>
public interface IReactiveIntermediatePlayerInfo
{
    ILive<string?> Name { get; }
    ILive<string?> AvatarUrl { get; }
    ILive<string?> CupPreviewAddress { get; }
    ILive<string?> DiceName { get; }
    ILive<int> PowerDiceBalance { get; }
    ILive<bool> IsReady { get; }
    ILive<bool> IsInRoom { get; }
    ILive<int> LeagueId { get; }
    ILive<int> Rank { get; }
    LiveList<Stat> Statistics { get; }
}

public interface IReactiveIntermediateRemotePlayerInfo : IReactiveIntermediatePlayerInfo
{
    ILive<bool> IsFriend { get; }
    ILive<bool> IsAsked { get; }

    /// <summary>0 for a player run by the server.</summary>
    ILive<int> PlayerId { get; }
}

/// <summary>The two players of the room.</summary>
public sealed class IntermediatePlayersInfo(IntermediateLocalPlayerInfo local, IntermediateRemotePlayerInfo opponent)
{
    public IIntermediatePlayerInfo Local => local;
    public IIntermediateRemotePlayerInfo Opponent => opponent;
    public IReactiveIntermediatePlayerInfo LocalReactive => local;
    public IReactiveIntermediateRemotePlayerInfo OpponentReactive => opponent;
}
