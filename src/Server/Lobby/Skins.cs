using Protocol;

namespace Server.Lobby;

/// <summary>The names under which clients find the looks of collected dice (ids from 101) and cups (from 201).</summary>
public static class Skins
{
    public static string Dice(int id) => $"DiceSkin/dice_{id % 100:00}";

    public static string Cup(int id) => $"CupSkin/cup_{id % 100:00}";

    /// <summary>Whether it is a die, or else a cup.</summary>
    public static bool IsDie(int id) => id < 200;

    /// <summary>The picture of an item, wherever it is shown as a thing.</summary>
    public static string Picture(int id) => IsDie(id) ? $"Dice/dice_{id % 100:00}" : $"Cup/cup_{id % 100:00}";

    /// <summary>An item as a body that can be turned.</summary>
    public static string Model(int id) => IsDie(id) ? $"DiceModel/dice_{id % 100:00}" : $"CupModel/cup_{id % 100:00}";

    /// <summary>The key of an item's name.</summary>
    public static string Term(int id) => IsDie(id) ? $"dc/dice_{id % 100:00}" : $"cp/cup_{id % 100:00}";

    /// <summary>What others see of a player's things during a match.</summary>
    public static Table Of(int dice, int cup) => new()
    {
        { PlayerCustomPropertyNames.BonusDice, Dice(dice) },
        { PlayerCustomPropertyNames.BonusCup, Cup(cup) },
        { PlayerCustomPropertyNames.BonusCupPreview, Picture(cup) },
    };
}
