namespace GameUI;

public static class PowerDiceBuilding
{
    /// <summary>A small pill that says what a press costs: one power die.</summary>
    public static void PowerDicePrice(this Node pill)
    {
        var height = pill.Size.Y;
        pill.Panel(Plates.Pill);
        pill.Child("Number").Fill(left: 8, right: height * 0.86f).Label("\u22121", Letters.NumberOnDark.Sized(height * 0.68f));
        pill.Child("Die").Fasten(Anchors.Right, -height * 0.46f, 0, height * 1.1f, height * 1.1f).Picture(Art.Icons.PowerDie);
    }
}
