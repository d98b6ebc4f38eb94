namespace Server.Matches;

/// <summary>What the referee weighs of an account, read at the moment it is needed.</summary>
public sealed record MatchAccount
{
    public required int Chips { get; init; }

    public required int PowerDice { get; init; }

    public required int Level { get; init; }

    /// <summary>Ladder stars of the season.</summary>
    public required int Stars { get; init; }

    public required LeagueStars League { get; init; }

    public required bool LastGameIsLost { get; init; }

    /// <summary>One of the chest slots is free.</summary>
    public required bool HasRoomForChest { get; init; }

    /// <summary>The season pass is open to players of this level.</summary>
    public required bool HasSeasonPass { get; init; }

    /// <summary>Percent of a lost duel bet that the running membership pays back; 0 without one.</summary>
    public required int LostBetBack { get; init; }

    /// <summary>The running membership gives one more ladder star for a win.</summary>
    public required bool HasAdditionalLadderStar { get; init; }

    /// <summary>0 to 100: how strong the computer opponents are that this player meets.</summary>
    public required int OpponentMark { get; init; }
}
