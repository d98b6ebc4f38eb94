namespace Protocol;

/// <summary>Keys of a player's properties in a room.</summary>
public static class PlayerCustomPropertyNames
{
    public const string Ready = "ready";
    public const string Name = "username";
    public const string Avatar = "avatar";
    public const string ChipsBalance = "balance1";
    public const string PowerDiceBalance = "balance2";
    public const string Relations = "relations";
    public const string PlayerId = "id";
    public const string TournamentRank = "rank";
    public const string LadderStars = "ladderStars";
    public const string EventCombinations = "eventCombo";
    public const string EventPoints = "eventPoints";
    public const string RegisterDate = "registerDate";
    public const string WinRate = "winRate";

    /// <summary>The looks of his things: a table with the three that follow.</summary>
    public const string Bonuses = "bonuses";
    public const string BonusDice = "dice";
    public const string BonusCup = "cup";
    public const string BonusCupPreview = "cup_preview";
}
