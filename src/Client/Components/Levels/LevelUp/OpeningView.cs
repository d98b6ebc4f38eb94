namespace Components.LevelUp;

/// <summary>What has opened, on a tile: its picture, and its name.</summary>
public sealed class OpeningView(Opening opening) : Component
{
    public const float Width = 264;
    public const float Height = 246;
    public const float Gap = 24;

    protected override void Joined()
    {
        Node.Panel(Plates.Tile);
        var window = Node.Child("Window").Place(10, 10, Width - 20, 144);
        window.Panel(Plates.Window);
        window.Child("Light").Centre(230, 160).Panel(Plates.Glow).Alpha = 0.8f;
        if (opening.Address.Length > 0)
            window.Child("Picture").Fill(4).LoadedPicture().AssetName = opening.Address;
        else if (opening.Picture.Length > 0)
            window.Child("Picture").Centre(124, 124).Picture(opening.Picture);
        else
            window.Child("Sign").Fill(10).Label("", Ramp.Gold.Text(84)).Plain = opening.Sign;
        Node.Child("Name").Place(12, 158, Width - 24, 78).Term(opening.Name, Letters.Word.Sized(31).In(Ink.Cocoa), Fit.Wrap);
    }
}
