namespace Components.Common;

/// <summary>Lies over a prize card that the player has already: its name, and a ribbon that says so.</summary>
public sealed class CardDuplicateAnimation : Component
{
    private const double Step = 0.08;

    private Label _textTop = null!;
    private Label _textOnLine = null!;
    private Image _line = null!;
    private Group _lineGroup = null!;
    private Image _image = null!;
    private Reveal _transition = null!;
    private Tween? _hiding;

    public void ResetView()
    {
        _hiding?.Stop();
        Node.Active = true;
        _textTop.Alpha = _image.Alpha = _lineGroup.Alpha = _transition.Seen = 1;
    }

    public void SetPriviewInfo(string name) => _textTop.Term(name);

    /// <summary>One more of what he has: he gets its worth.</summary>
    public void SetDuplicate() => SetRibbon(Ramp.Coral, Captions.Duplicate);

    /// <summary>He has all parts of it.</summary>
    public void SetCollected() => SetRibbon(Ramp.Purple, Captions.Collected);

    /// <summary>Gives the card free.</summary>
    public void PlayAnimation() => _hiding = new Timeline()
        .Then(_textTop.FadeTo(0, Step))
        .Then(_image.FadeTo(0, Step))
        .With(_transition.RevealTo(0, Step))
        .Then(_lineGroup.FadeTo(0, Step))
        .On(Node);

    public void CompleteAnimation()
    {
        _hiding?.Stop(StopAt.End);
        _transition.Seen = 0;
        Node.Active = false;
    }

    protected override void Joined()
    {
        Node.Fill();
        var shade = Node.Child("Shade").Fill();
        _image = shade.Panel(Plates.Shade(34));
        _transition = shade.Add<Reveal>();
        _textTop = Node.Child("Name").Fasten(new Anchors(0, 1, 1, 1), 0, -50, -40, 60).Label("", Letters.HeadingOnDark.Sized(34));
        var line = Node.Child("Line").Fasten(new Anchors(0, 0.5f, 1, 0.5f), 0, 0, -64, 72);
        _line = line.Add(new Image());
        _lineGroup = line.Add<Group>();
        _textOnLine = line.Child("Text").Fill(24, 0, 24, 10).Label("", Ramp.Coral.Text(34));
        SetDuplicate();
    }

    private void SetRibbon(Ramp ramp, string term)
    {
        _line.Sprite = Plates.Ribbon(ramp);
        _textOnLine.Style = ramp.Text(34);
        _textOnLine.Term(term);
    }
}
