using System.Text.Json.Serialization;

namespace Protocol.Settings;

/// <summary>Something a player is given: so many of a kind, under the name that its text or picture has.</summary>
[JsonConverter(typeof(RewardJson))]
public readonly record struct Reward(RewardType Type, string Name, int Value);
