using Components.GameServices;

namespace GameUI;

/// <summary>What stands on the planks beside the games table, where the window is wide enough to see it: two lanterns, and what others have left there.</summary>
internal static class TableSurroundings
{
    /// <param name="planks">As large as the window, with the table in its middle.</param>
    public static void SetAround(Node planks)
    {
        var things = planks.Child("Beside").Centre(0, 0);
        var (chip, die) = (GameLoop.Current.Pictures[Art.Icons.Chips], BuiltInSkins.Dice(BuiltInSkins.Default).Picture);
        Lantern(things, -1010, 330);
        Lantern(things, 1030, 120);

        Thing(things, Art.Table.Chips, 430, -1000, -250);
        Thing(things, Art.Table.Chips, 300, -740, -420);
        Lies(things, chip, 128, -1190, -470, -18);
        Lies(things, chip, 128, -960, -560, 24);
        Lies(things, die, 150, -770, 40, 24);
        Lies(things, die, 150, -1320, -120, -31);

        Thing(things, Art.Cups.Back(Art.Cups.All[1]), 330, 800, -330, 1.125f).Child("Front").Fill().Picture(Art.Cups.Front(Art.Cups.All[1])).Colour = TablePlates.Dusk;
        Lies(things, die, 150, 1080, -360, -22);
        Lies(things, die, 150, 1290, -250, 17);
        Lies(things, die, 150, 1180, -540, 41);
        Lies(things, chip, 128, 760, 560, 12);
        Lies(things, chip, 128, 900, 640, -30);
    }

    private static void Lantern(Node things, float right, float up)
    {
        things.Child("Light").Centre(1500, 1300, right, up - 120).Panel(TablePlates.LanternLight);
        things.Child("Shadow").Centre(300, 80, right + 10, up - 184).Panel(Plates.GroundShadow);
        things.Child("Lantern").Centre(320, 420, right, up).Picture(Art.Table.Lantern);
    }

    private static Node Thing(Node things, string picture, float size, float right, float up, float height = 1)
    {
        things.Child("Shadow").Centre(size * 0.94f, size * 0.3f, right + 12, up - size * 0.36f * height).Panel(Plates.GroundShadow);
        var thing = things.Child("Thing").Centre(size, size * height, right, up);
        thing.Picture(picture).Colour = TablePlates.Dusk;
        return thing;
    }

    /// <summary>Small things lie flat, turned as they fell.</summary>
    private static void Lies(Node things, Sprite picture, float size, float right, float up, float angle)
    {
        things.Child("Shadow").Centre(size * 0.98f, size * 0.5f, right + 8, up - size * 0.3f).Panel(Plates.GroundShadow);
        var thing = things.Child("Thing").Centre(size, size, right, up);
        thing.Angle = angle;
        thing.Picture(picture).Colour = TablePlates.Dusk;
    }
}
