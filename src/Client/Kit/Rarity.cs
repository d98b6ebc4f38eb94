namespace Kit;

/// <summary>The colours of rarities, by their names in any letters.</summary>
public static class Rarity
{
    public static Ramp Of(string rarity) => rarity.ToLowerInvariant() switch
    {
        "default" => Ramp.Leather,
        "common" => Ramp.Pebble,
        "epic" => Ramp.Purple,
        "vip" => Ramp.Gold,
        "unique" => Ramp.Coral,
        _ => Ramp.Blue,
    };
}
