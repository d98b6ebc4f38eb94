namespace Components.CreateGame;

/// <summary>How the two games work. The panel comes down over the screen.</summary>
public sealed class GameModeRulesView : Component
{
    private const float ShowPosition = -60.5f;
    private const float HidePosition = 2000;
    private const double Duration = 0.3;

    private Tween? _slide;
    private Node _rulesTransform = null!;

    public Group CanvasGroup { get; private set; } = null!;

    /// <summary>Beside the panel.</summary>
    public Button Shade { get; private set; } = null!;

    public void SetRules(bool show, bool withAnimation)
    {
        CanvasGroup.SetAlphaAndRaycast(show ? 1 : 0);
        _slide?.Stop();
        _slide = _rulesTransform.MoveToY(show ? ShowPosition : HidePosition, withAnimation ? Duration : 0).Ease(Ease.OutExpo);
    }

    protected override void Joined()
    {
        CanvasGroup = Node.Add<Group>();
        Shade = Node.Child("Shade").Dim();
        _rulesTransform = Node.Child("Rules").Centre(960, 1010, 0, HidePosition);
        _rulesTransform.Panel(Plates.Cream);
        _rulesTransform.Hit = true;
        Section("Duel", 50, Captions.Modes.Duel, Captions.Creation.RulesDuel, Art.Table.Duel);
        Section("Risk", 520, Captions.Modes.Risk, Captions.Creation.RulesRisk, Art.Table.Risk);
        SetRules(false, withAnimation: false);
    }

    private void Section(string name, float top, string title, string text, string picture)
    {
        var section = _rulesTransform.Child(name).Place(46, top, 868, 440);
        section.Child("Picture").Place(20, 4, 104, 104).Picture(picture);
        section.Child("Title").Place(146, 8, 700, 96).Term(title, Letters.Heading.Sized(60)).Align = Align.Left;
        var field = section.Child("Field").Place(0, 120, 868, 312);
        field.Panel(CreationPlates.Field);
        field.Child("Text").Fill(40, 20, 40, 20).Term(text, Letters.Body.Sized(42), Fit.Wrap);
    }
}
