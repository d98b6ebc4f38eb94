namespace GameUI;

/// <summary>The sheet of felt with the six rows, in the colours of the game mode.</summary>
public sealed class DeskView
{
    public enum Mode
    {
        Tournament = 0,
        Standard = 1,
    }

    private const float RowStep = 108;

    private readonly Label _gameModeText;
    private readonly Image _icon;
    private readonly Image _sheet;
    private readonly Image _deskTexture;
    private readonly DeskAnimator _animator;

    /// <param name="node">588 x 706.</param>
    /// <param name="felt">The whole table's.</param>
    public DeskView(Node node, Image felt, Image light)
    {
        _deskTexture = felt;
        _animator = new DeskAnimator(felt, light);
        Node = node;
        _sheet = node.Panel(TablePlates.Desk);
        var heading = node.Child("Mode").Place(0, 8, 588, 42);
        heading.Add(new Line { Gap = 10, Align = Align.Middle });
        _icon = heading.Child("Icon").Centre(40, 40).Add(new Image { KeepAspect = true });
        _gameModeText = heading.Child("Text").Centre(0, 42).Label("", TablePlates.DeskText);
        (_gameModeText.UpperCase, _gameModeText.FitsContent, _gameModeText.MaxWidth) = (true, true, 360);
        for (var row = 0; row < 6; row++)
            Rows.Add(new RowView(node.Child($"Row{row}").Place(20, 54 + row * RowStep, 6 * RowView.PlaceWidth + 5 * RowView.Gap, RowView.PlaceHeight)));
    }

    public Node Node { get; }

    /// <summary>From the top.</summary>
    public List<RowView> Rows { get; } = [];

    public void SetGameMode(GameMode mode)
    {
        var (picture, term) = mode switch
        {
            GameMode.Tournament => (Art.Table.Tournament, Captions.Modes.Tournament),
            GameMode.Risk => (Art.Table.Risk, Captions.Modes.Risk),
            _ => (Art.Table.Duel, Captions.Modes.Duel),
        };
        _icon.Sprite = GameLoop.Current.Pictures[picture];
        _gameModeText.Term(term);
        SetBorders(mode == GameMode.Tournament ? Mode.Tournament : Mode.Standard);
    }

    public void SetBorders(Mode mode)
    {
        var isTournament = mode == Mode.Tournament;
        _deskTexture.Sprite = isTournament ? TablePlates.TournamentFelt : TablePlates.Felt;
        _sheet.Sprite = isTournament ? TablePlates.TournamentDesk : TablePlates.Desk;
    }

    public void AnimateDeskActivityState(bool setActive) => _animator.AnimateDeskActivity(setActive);
}
