using System.Text.Json.Serialization;

namespace Protocol;

/// <summary>What opens when the player reaches a level. Messages speak of them by number or by name.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<FeatureType>))]
public enum FeatureType
{
    None = -1,
    Tournaments = 0,
    VipClub = 2,
    Leagues = 3,
    NewGameButtonInGameOver = 4,
    RiskModifierX1 = 5,
    RiskModifierX2 = 6,
    RiskModifierX8 = 7,
    RiskModifierX30 = 8,
    RiskGame = 9,
    BattlePass = 10,
}
