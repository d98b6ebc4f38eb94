namespace Components.Common;

/// <summary>Explains a screen, on a sheet that slides over it.</summary>
/// <param name="text">Its key.</param>
public sealed class RulesSheet(string text) : Component
{
    private const float Away = 2000;
    private const double SlideTime = 0.3;

    private Group _group = null!;
    private Node _sheet = null!;
    private Tween? _slide;

    public PushButton Close { get; private set; } = null!;

    public void SetRules(bool show, bool animated)
    {
        _group.SetAlphaAndRaycast(show ? 1 : 0);
        Node.Active = show || animated;
        _slide?.Stop();
        var place = new Vector2(0, show ? 0 : -Away);
        if (!animated)
            _sheet.Anchored = place;
        else
            _slide = _sheet.MoveTo(place, SlideTime).Ease(Ease.OutExpo).Ended(() => Node.Active = show);
    }

    protected override void Joined()
    {
        _group = Node.Add<Group>();
        Node.Panel(Ink.Shade);
        Node.Hit = true;
        _sheet = Node.Child("Sheet").Centre(1016, 930);
        _sheet.Panel(Plates.Cream);
        _sheet.Child("Title").Fasten(Anchors.Top, 0, 0, 560, 108).Ribbon(Ramp.Purple, Captions.Settings.Rules, 58);
        _sheet.Child("Host").Fasten(Anchors.Top, 0, -250, 400, 400).Figure(Figures.Mascot.File, Figures.Mascot.Idle);
        _sheet.Child("Text").Place(70, 430, 876, 300).Term(text, Letters.Body.Sized(42), Fit.Wrap);
        Close = _sheet.Child("Understood").Place(208, 748, 600, 120).PushButton(Ramp.Green, Captions.Message.Understood, 52).Sounding(Sounds.Slide);
        SetRules(show: false, animated: false);
    }
}
