namespace GameUI;

public static class PowerDiceBuilding
{
    /// <summary>A small pill that says how many power dice the player has.</summary>
    public static Label PowerDiceCount(this Node pill)
    {
        var height = pill.Size.Y;
        pill.Panel(Plates.Pill);
        pill.Child("Die").Fasten(Anchors.Left, height * 0.46f, 0, height * 1.1f, height * 1.1f).Picture(Art.Icons.PowerDie);
        return pill.Child("Number").Fill(left: height * 0.86f, right: 8).Label("", Letters.NumberOnDark.Sized(height * 0.68f));
    }
}
