namespace Components.Rules;

/// <summary>The rules of the game, each with the dice it speaks of.</summary>
[Scene(SceneNames.Rules)]
public sealed class RulesScene : ShownScene
{
    private const float DieSize = 96;

    private RulesView _view = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Popups);
        var blur = canvas.Backdrop("Blur").Add<BlurredBackground>();
        var screen = canvas.Page.Child("Screen").Fill();

        var sheet = screen.Child("Sheet").Fill(32, 110, 32, 40);
        sheet.Panel(Plates.Cream);
        var window = sheet.Child("Window").Fill(22, 80, 22, 22);
        window.Add(new Clip { Radius = 34 });
        var rules = window.Child("Rules").Fasten(Anchors.Top, 0, 0, 972, 0);
        rules.Pivot = new Vector2(0.5f, 1);
        rules.Add(new Line { IsColumn = true, FitsContent = true, Gap = 22, Padding = new Sides(26, 26, 26, 34) });

        Rule(rules, Captions.Rules.Turn);
        Rule(rules, Captions.Rules.Single, Dice(1, 5));
        Rule(rules, Captions.Rules.Three, Dice(4, 4, 4));
        Rule(rules, Captions.Rules.Six, Dice(1, 2, 3, 4, 5, 6));
        Rule(rules, Captions.Rules.AllSix, Dice(1, 1, 1, 5, 5, 5));
        Rule(rules, Captions.Rules.Dobrix, Dice(2, 3, 4, 6));
        Rule(rules, Captions.Rules.Bank);
        Rule(rules, Captions.Rules.PowerDice, Pictures(Art.Table.SaveRoll, Art.Table.DoublePoints, Art.Table.ExtraRoll));

        sheet.Child("Ribbon").Fasten(Anchors.Top, 0, 0, 560, 112).Ribbon(Ramp.Purple, Captions.Settings.Rules, 64);
        var back = screen.Child("Back").Place(24, 56, 104, 104).RoundButton(Ramp.Purple, Art.Icons.Back).Sounding();

        _view = new RulesView { BackButton = back, Pages = window.Add(new ScrollView(rules)) };
        ShownBy(root.Add(new PopupActivity(screen, canvas.Node.Add<Group>(), blur)));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(new RulesInstaller(_view));
    }

    private Sprite[] Dice(params int[] values) => [.. values.Select(value => BuiltInSkins.Dice(BuiltInSkins.Default).Faces.Sprites[value - 1])];
    private Sprite[] Pictures(params string[] names) => [.. names.Select(name => Game.Pictures[name])];

    private static void Rule(Node rules, string term, params Sprite[] pictures)
    {
        var rule = rules.Child("Rule").Centre(920, 0);
        rule.Panel(Plates.Tile);
        rule.Add(new Line { IsColumn = true, FitsContent = true, Gap = 16, Align = Align.Top, Padding = new Sides(36, 36, 26, 34) });
        if (pictures.Length > 0)
        {
            var row = rule.Child("Pictures").Centre(DieSize * pictures.Length, DieSize);
            foreach (var (i, picture) in pictures.Index())
                row.Child($"Picture{i}").Place(DieSize * i, 0, DieSize, DieSize).Picture(picture);
        }
        rule.Child("Text").Centre(848, 0).Term(term, Letters.Body, Fit.Wrap).FitsContent = true;
    }
}
