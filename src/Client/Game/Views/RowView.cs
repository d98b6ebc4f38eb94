namespace GameUI;

/// <summary>One row of the desk: places for six dice, and marks for what they bring.</summary>
public sealed class RowView : IDisposable
{
    public const int Places = 6;
    public const float PlaceWidth = 84;
    public const float PlaceHeight = 78;
    public const float Gap = 9;

    /// <summary>How far a die on the desk leans back, in degrees.</summary>
    public const float DieLean = 5;

    /// <summary>Side of a die's picture, which shows this share of the room in which a die turns.</summary>
    private const float DieSize = 90;
    private const float SeenShare = 0.72f;

    /// <summary>Side of a die's room here; compare <see cref="DieView.Room"/>.</summary>
    public const float DieRoom = DieSize / SeenShare;

    private readonly Image[] _backgrounds = new Image[Places];

    /// <param name="node">As wide as all places.</param>
    public RowView(Node node)
    {
        Node = node;
        for (var i = 0; i < Places; i++)
        {
            var place = node.Child($"Place{i}").Place(i * (PlaceWidth + Gap), 0, PlaceWidth, PlaceHeight);
            _backgrounds[i] = place.Panel(TablePlates.Place);
            var shadow = place.Child("Shadow").Centre(74, 70, 0, -8).Panel(TablePlates.DieOnDeskShadow);
            shadow.Shown = false;
            var die = place.Child("Die").Centre(DieSize, DieSize, 0, 2).Add(new Image());
            die.Shown = false;
            Shadows.Add(shadow);
            DicePlaces.Add(die);
            var button = place.Add(new Button { Repeats = true, Interactable = false });
            var index = i;
            button.Clicked += () => DiceClicked?.Invoke(index);
            Dice.Add(button);
        }
        for (var i = 0; i < Places; i++)
            CombinationIndicators.Add(new CombinationScoreIndicator(node, PlaceWidth, Gap));
    }

    /// <summary>Told with the die's place.</summary>
    public event Action<int>? DiceClicked;

    public Node Node { get; }
    public List<Image> DicePlaces { get; } = [];
    public List<Button> Dice { get; } = [];
    public List<CombinationScoreIndicator> CombinationIndicators { get; } = [];
    public IReadOnlyList<Image> Backgrounds => _backgrounds;

    private List<Image> Shadows { get; } = [];

    public void ShowDie(int index, Sprite sprite)
    {
        DicePlaces[index].Sprite = sprite;
        DicePlaces[index].Shown = Shadows[index].Shown = true;
        Dice[index].Interactable = true;
    }

    public void HideAllDice()
    {
        foreach (var image in DicePlaces.Concat(Shadows))
            image.Shown = false;
        // Tab passes by places without a die.
        foreach (var die in Dice)
            die.Interactable = false;
    }

    public void Dispose() => DiceClicked = null;
}
