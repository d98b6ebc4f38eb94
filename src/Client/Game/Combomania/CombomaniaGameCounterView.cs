namespace Game.Combomania;

/// <summary>The points of the match: those of the turn are counted over to the total.</summary>
public sealed class CombomaniaGameCounterView : BlueprintView
{
    private const double Transition = 0.2;
    private const double AdderStart = 0.15;
    private const double AdderGrows = 0.25;
    private const double CountingStart = 0.75;
    private const double Counting = 0.5;
    private const double HideDelay = 0.9;

    private Group _canvasGroup = null!;
    private Node _icon = null!;
    private Label _counter = null!;
    private Label _adder = null!;
    private Tween? _sequence;

    public void AnimateCounter(int total, int added)
    {
        _sequence?.Stop();
        _counter.Number(total);
        _adder.Plain = $"+{added}";
        _adder.Shown = true;
        _adder.Node.Scale = Vector2.Zero;
        _icon.Scale = Vector2.One;
        const double end = CountingStart + Counting;
        _sequence = new Timeline()
            .At(0, _canvasGroup.FadeTo(1, Transition))
            .At(AdderStart, _adder.Node.ScaleTo(1, AdderGrows).Ease(Ease.OutBack))
            .At(CountingStart, _adder.CountTo(added, 0, Counting, "+{0}"))
            .At(CountingStart, _counter.CountTo(total, total + added, Counting))
            .Call(end, () => _adder.Shown = false)
            .At(end, _icon.ScaleTo(1.25f, 0.1))
            .At(end + 0.1, _icon.ScaleTo(1, 0.2))
            .At(end + HideDelay, _canvasGroup.FadeTo(0, Transition))
            .On(Node);
    }

    protected override void Build(Blueprint blueprint)
    {
        Node.Fill();
        _canvasGroup = Node.Add<Group>();
        _canvasGroup.Alpha = 0;
        _canvasGroup.TakesInput = false;
        Node.Child("Ground").Fill().Panel(Plates.Dark);
        _icon = Node.Child("Icon").Fasten(Anchors.Left, 62, -8, 88, 88);
        _icon.Picture(blueprint.Picture("iconRect"));
        Node.Child("Ribbon").Fasten(Anchors.Top, 0, 4, 250, 48).Ribbon(EventRamps.Combomania, Captions.Combomania.Name, 28);
        _counter = Node.Child("Counter").Fill(left: 116, right: 134, top: 18).Label("", EventRamps.Combomania.Text(52));
        _adder = Node.Child("Adder").Fasten(Anchors.Right, -74, -9, 124, 70).Label("", EventRamps.Combomania.Text(46));
    }
}
