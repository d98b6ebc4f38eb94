namespace Components.ChestPopups;

public static class ChestPopupPlates
{
    /// <summary>The light of each kind of chest.</summary>
    public static Ramp RampOf(string chest) => chest switch
    {
        "free" => Ramp.Green,
        "wooden" => Ramp.Leather,
        "copper" => Ramp.Copper,
        "golden" => Ramp.Gold,
        "royal" => Ramp.Purple,
        _ => Ramp.Blue,
    };

    /// <summary>The sky behind a chest.</summary>
    public static Sprite Window(Ramp ramp) => new Shape(42).Fill(Brush.Down(ramp.Edge, ramp.Top)).Line(Ink.Cocoa, 4);

    /// <summary>A price on a button.</summary>
    public static readonly Sprite Price = new Shape(99).Fill(Ramp.Green.Lip.Fade(0.75f));
}
