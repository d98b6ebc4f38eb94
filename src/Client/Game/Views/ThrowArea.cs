namespace GameUI;

/// <summary>The lower part of the felt with the cup and the dice, as the scene builds it.</summary>
public sealed class ThrowArea
{
    public const int MostDice = 6;

    /// <summary>Where the middle of the rim is when the cup stands on the table.</summary>
    private static readonly Vector2 _cupPlace = new(370, 187);

    /// <param name="mat">1080 x 560, without looks of its own.</param>
    /// <param name="air">Above all that lies on the table.</param>
    public ThrowArea(Node mat, Node air)
    {
        Air = air;
        var shadow = mat.Child("CupShadow").Centre(260, 68);
        var cupBack = mat.Child("CupBack").Centre(246, 277);
        Dice = mat.Child("Dice").Fill();
        Swept = mat.Child("Swept").Fill();
        var cupFront = mat.Child("CupFront").Centre(246, 277);
        Cup = new CupView(cupFront, cupBack, shadow, _cupPlace, BuiltInSkins.Cup(BuiltInSkins.Default));
        DieViews = [.. Enumerable.Range(0, MostDice).Select(i => Dice.Child($"Die{i}").Add(new DieView(i)))];
        CupButton = cupFront.Child("Touch").Fill(24).Add(new Button());
        CupButton.Look.Subscribe(look => Cup.Grow(look switch { ButtonLook.Hovered => 1.04f, ButtonLook.Pressed => 0.95f, _ => 1 }));
    }

    public CupView Cup { get; }

    /// <summary>A tap on the cup throws, as the roll button does.</summary>
    public Button CupButton { get; }

    /// <summary>One for each place in the roll.</summary>
    public IReadOnlyList<DieView> DieViews { get; }

    public Node Dice { get; }

    /// <summary>Where dice are on their way back into the cup.</summary>
    public Node Swept { get; }

    /// <summary>Where dice fly from one place of the table to another.</summary>
    public Node Air { get; }

    /// <summary>Where dice are before a throw.</summary>
    public Vector2 InCup => _cupPlace + new Vector2(-6, -30);
}
