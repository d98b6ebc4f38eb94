namespace GameUI;

/// <summary>The switches for sounds and music, on a board that slides out at the table's edge.</summary>
public sealed class GameSettingsView
{
    private const float Width = 372;
    private const float Height = 268;

    /// <param name="node">The place of the tab when the board is closed: 70 x 120 at the page's left edge.</param>
    public GameSettingsView(Node node)
    {
        var closed = node.Child("Closed").Centre(0, 0);
        var opened = node.Child("Opened").Centre(0, 0, Width + 14);
        var panel = node.Child("Panel").Centre(70, 120);
        var board = panel.Child("Board").Centre(Width, Height, -Width / 2 - 24);
        board.Hit = true;
        board.Panel(Plates.Dark);
        var content = board.Add<Group>();
        Sounds = Switch(board, "Sounds", Art.Icons.Sound, 26);
        Music = Switch(board, "Music", Art.Icons.Music, 142);

        var tab = panel.Child("Tab").Fill();
        var look = tab.Child("Look").Fill();
        look.Panel(TablePlates.Tab);
        look.Child("Glyph").Centre(46, 46, 8).Picture(Art.Icons.Settings);
        tab.Add(new ButtonGraphicController(look.Add<Group>()));
        DragController = panel.Add(new PanelDragController(panel, opened, closed, 0.3f));
        var isOpen = false;
        DragController.OnPanelPositionChanged += closing =>
        {
            isOpen = closing < 0.5f;
            // In a wide window one sees beyond the table's edge.
            content.Alpha = 1 - closing;
            board.Active = closing < 1;
        };
        tab.Add(new Button { Repeats = true }).Clicked += () => DragController.MoveToPosition(!isOpen);
    }

    public SwitchComponent Sounds { get; }
    public SwitchComponent Music { get; }
    public PanelDragController DragController { get; }

    private static SwitchComponent Switch(Node board, string name, string picture, float y)
    {
        board.Child(name + "Icon").Place(44, y + 2, 96, 96).Picture(picture);
        return board.Child(name).Place(162, y + 8, 176, 84).Add<SwitchComponent>();
    }
}
