namespace Server.Matches;

/// <summary>What the referee weighs of an account, read at the moment it is needed.</summary>
public sealed record MatchAccount
{
    public required int Chips { get; init; }

    /// <summary>The address of the player's picture.</summary>
    public string Avatar { get; init; } = "";

    public required int PowerDice { get; init; }

    public required int Level { get; init; }

    /// <summary>Ladder stars of the season.</summary>
    public required int Stars { get; init; }

    /// <summary>The level in the VIP club while a membership runs, else 0.</summary>
    public required int VipLevel { get; init; }

    /// <summary>The last duel was lost.</summary>
    public required bool LastGameIsLost { get; init; }

    /// <summary>One of the chest slots is free.</summary>
    public required bool HasRoomForChest { get; init; }

    /// <summary>0 to 100: how strong the computer opponents are that this player meets.</summary>
    public required int OpponentMark { get; init; }
}
