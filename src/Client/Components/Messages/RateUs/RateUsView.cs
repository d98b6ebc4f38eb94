namespace Components.RateUs;

public sealed class RateUsView
{
    public const float ClosedHeight = 530;

    private const float OpenHeight = 860;
    private const double ButtonTime = 0.15;
    private const double LayoutTime = 0.3;

    private static readonly Vector2 _smallButtonSize = new(400, 134);
    private static readonly Vector2 _largeButtonSize = new(650, 134);

    private Tween? _layout;

    public required EmojiButtonView DisappointedEmojiView { get; init; }
    public required EmojiButtonView AverageEmojiView { get; init; }
    public required EmojiButtonView ExcellentEmojiView { get; init; }

    /// <summary>The sheet; it grows for an answer.</summary>
    public required Node LayoutElement { get; init; }
    public required Label CallToAction { get; init; }
    public required PushButton Button { get; init; }
    public required PushButton CloseButton { get; init; }

    /// <param name="way">Where this answer leads; null while there is none.</param>
    public void UpdateState(RateUsState state, RatingWay? way)
    {
        Button.Node.Active = CallToAction.Node.Active = way != null;
        if (way != null)
            UpdateButton(way);
        Show(DisappointedEmojiView, RateUsState.Disappointed);
        Show(AverageEmojiView, RateUsState.Average);
        Show(ExcellentEmojiView, RateUsState.Excellent);
        _layout?.Stop();
        _layout = LayoutElement.SizeTo(LayoutElement.SizeDelta with { Y = way != null ? OpenHeight : ClosedHeight }, LayoutTime);

        void Show(EmojiButtonView face, RateUsState answer) => face.SetState(state == answer, isOpen: state == RateUsState.None);
    }

    private void UpdateButton(RatingWay way)
    {
        CallToAction.Term(way.Text, way.Store);
        Button.Label.Term(way.Caption, way.Store);
        Button.Ramp = way.Ramp;
        Button.Node.SizeTo(way.Ramp == Ramp.Purple ? _largeButtonSize : _smallButtonSize, ButtonTime);
    }
}

/// <summary>One face to press. The others lose their colours beside the chosen one, and stand smaller.</summary>
public sealed class EmojiButtonView(string picture) : Component
{
    private const double TimeToShow = 1;
    private const double TimeToFade = 0.3;
    private const double TimeToGrow = 0.2;
    private const float Small = 236 / 286f;

    private Image _colourfulEmoji = null!;
    private Tween? _fade;
    private Tween? _growth;

    public Button Button { get; private set; } = null!;

    /// <param name="isOpen">Nothing is chosen yet: all faces have their colours.</param>
    public void SetState(bool isChosen, bool isOpen)
    {
        _fade?.Stop();
        _fade = _colourfulEmoji.FadeTo(isChosen || isOpen ? 1 : 0, isChosen ? TimeToShow : TimeToFade);
        _growth?.Stop();
        _growth = _colourfulEmoji.Node.Parent!.ScaleTo(isChosen ? 1 : Small, TimeToGrow).Ease(Ease.OutBack);
    }

    protected override void Joined()
    {
        var face = Node.Child("Face").Fill();
        face.Scale = new Vector2(Small);
        face.Child("Grey").Fill().Picture(picture).Node.Add(new Tone { Grey = 1 });
        _colourfulEmoji = face.Child("Colourful").Fill().Picture(picture);
        Button = Node.Add<Button>();
        Node.Add(new PlaySoundComponent(Sounds.ButtonClick));
    }
}
