namespace Components.ChestOpening;

/// <summary>
/// Lies over a prize card for which something else is paid: the item itself, and a ribbon that says why. It gives way to
/// what the player gets.
/// </summary>
public sealed class CardDuplicateAnimation : Component
{
    private const double Step = 0.08;

    private PrizeCardFace _face = null!;
    private Group _item = null!;
    private Group _line = null!;
    private Image _ribbon = null!;
    private Label _textOnLine = null!;
    private Tween? _hiding;

    public void ResetView()
    {
        _hiding?.Stop();
        Node.Active = true;
        _item.Alpha = _line.Alpha = 1;
        _item.Node.Scale = Vector2.One;
    }

    public void SetPreviewInfo(Ramp ramp, string name, string preview) => _face.Show(ramp, name, preview, "");

    /// <summary>One more of what he has: he gets its worth.</summary>
    public void SetDuplicate() => SetRibbon(Ramp.Coral, Captions.Duplicate);

    /// <summary>He has all parts of it.</summary>
    public void SetCollected() => SetRibbon(Ramp.Green, Captions.Collected);

    /// <summary>Gives the card free: the ribbon goes, then the item turns away.</summary>
    public void PlayAnimation() => _hiding = new Timeline()
        .Then(_line.FadeTo(0, Step))
        .Then(_item.Node.ScaleTo(new Vector2(0, 1), 2 * Step).Ease(Ease.InQuad))
        .Ended(CompleteAnimation)
        .On(Node);

    public void CompleteAnimation()
    {
        _hiding?.Stop();
        Node.Active = false;
    }

    protected override void Joined()
    {
        Node.Fill();
        var item = Node.Child("Item").Fill();
        _item = item.Add<Group>();
        _face = new PrizeCardFace(item);
        var line = Node.Child("Line").Fasten(Anchors.Bottom, 0, 46, 236, 60);
        _ribbon = line.Add(new Image());
        _line = line.Add<Group>();
        _textOnLine = line.Child("Text").Fill(16, 0, 16, 8).Label("", Ramp.Coral.Text(30));
        SetDuplicate();
    }

    private void SetRibbon(Ramp ramp, string term)
    {
        _ribbon.Sprite = Plates.Ribbon(ramp);
        _textOnLine.Style = ramp.Text(30);
        _textOnLine.Term(term);
    }
}
