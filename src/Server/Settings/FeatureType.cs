using System.Text.Json.Serialization;

namespace Server.Settings;

/// <summary>The features that open at a level.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<FeatureType>))]
public enum FeatureType
{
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
