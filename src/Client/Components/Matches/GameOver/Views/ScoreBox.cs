namespace Components.GameOver;

/// <summary>A number with its caption, and where it was to be reached, a sign whether it was.</summary>
public sealed class ScoreBox(string term, bool checkBoxExist) : Component
{
    private Label _scoreText = null!;
    private Node? _complete;
    private Node? _failed;

    public Label DescriptionText { get; private set; } = null!;

    public void SetScoreFast(int value) => _scoreText.Number(value);

    /// <summary>Counts up from 0.</summary>
    public Tween GetScoreTween(int value, float time) => _scoreText.CountTo(0, value, time);

    public void SetEmpty()
    {
        _complete?.Active = false;
        _failed?.Active = false;
    }

    public void SetCheckbox(bool value)
    {
        if (!checkBoxExist)
            return;
        (_complete!.Active, _failed!.Active) = (value, !value);
        (value ? _complete : _failed).ScaleTo(1, 0.3).From(new Vector2(1.8f)).Ease(Ease.OutBack);
    }

    protected override void Joined()
    {
        Node.Panel(Plates.Dark);
        DescriptionText = Node.Child("Description").Fill(24, 14, 24, Node.Size.Y * 0.62f).Term(term, Letters.CaptionOnDark.Sized(34));
        _scoreText = Node.Child("Score").Fill(24, Node.Size.Y * 0.36f, 24, 14).Label("0", Letters.NumberOnDark.Sized(76));
        _scoreText.FixedDigits = true;
        if (!checkBoxExist)
            return;
        _complete = Sign("Complete", Ramp.Green, Art.Icons.Check);
        _failed = Sign("Failed", Ramp.Coral, Art.Icons.Close);
        SetEmpty();
    }

    private Node Sign(string name, Ramp ramp, string picture)
    {
        var sign = Node.Child(name).Fasten(Anchors.Right, -54, -2, 72, 72);
        sign.Panel(Plates.Badge(ramp));
        sign.Child("Picture").Fill(14).Picture(picture);
        return sign;
    }
}
