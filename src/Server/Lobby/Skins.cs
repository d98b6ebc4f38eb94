using Protocol;

namespace Server.Lobby;

/// <summary>The names under which clients find the looks of collected dice (ids from 101) and cups (from 201).</summary>
public static class Skins
{
    public static string Dice(int id) => $"DiceSkin/dice_{id % 100:00}";

    public static string Cup(int id) => $"CupSkin/cup_{id % 100:00}";

    /// <summary>What others see of a player's things during a match.</summary>
    public static Table Of(int dice, int cup) => new()
    {
        { PlayerCustomPropertyNames.BonusDice, Dice(dice) },
        { PlayerCustomPropertyNames.BonusCup, Cup(cup) },
        { PlayerCustomPropertyNames.BonusCupPreview, $"Cup/cup_{cup % 100:00}" },
    };
}
