namespace Components.GameOver;

/// <summary>A player on the result screen: picture, league, name, and the crown if he deserves it. The node is as wide as the picture.</summary>
public sealed class GameOverAvatar : Component
{
    public const float MovingTime = 0.35f;
    private const float ShowingCrownDur = 0.3f;
    private const float BlurAlpha = 0.45f;

    private Group _avatarCanvas = null!;
    private Image _backBlur = null!;

    /// <summary>Where he comes from, as seen from where he stands.</summary>
    public required Vector2 PositionHide { get; init; }

    public AvatarFrame Frame { get; private set; } = null!;
    public Image Avatar => Frame.Picture;
    public Label PlayerName { get; private set; } = null!;
    public Image Crown { get; private set; } = null!;

    public void ResetAvatar()
    {
        (_backBlur.Alpha, Crown.Alpha, _avatarCanvas.Alpha) = (0, 0, 0);
        Node.Anchored = PositionHide;
        Node.Active = false;
    }

    public Tween GetShowTween() => new Timeline()
        .Call(0, () => Node.Active = true)
        .At(0, _avatarCanvas.FadeTo(1, MovingTime / 2).Ease(Ease.OutSine))
        .At(0, Node.MoveTo(Vector2.Zero, MovingTime).Ease(Ease.OutSine))
        .At(MovingTime, _backBlur.FadeTo(BlurAlpha, ShowingCrownDur))
        .On(Node);

    /// <param name="show">Whether he has won one; the time is the same.</param>
    public Tween ShowCrown(bool show) => Crown.FadeTo(show ? 1 : 0, ShowingCrownDur);

    protected override void Joined()
    {
        var d = Node.Size.X;
        _avatarCanvas = Node.Add<Group>();
        _backBlur = Node.Child("BackBlur").Centre(1.7f * d, 1.7f * d).Panel(Plates.Glow);
        Frame = Node.Child("Avatar").Fill().Add<AvatarFrame>();
        var crown = Node.Child("Crown").Centre(0.51f * d, 0.51f * d, 0, 0.49f * d);
        crown.Angle = 6;
        Crown = crown.Picture(Art.Icons.Crown);
        PlayerName = Node.Child("PlayerName").Fasten(Anchors.Bottom, 0, -46, 470, 64).Label("", ResultPlates.Name);
    }
}

/// <summary>What a player says to another match.</summary>
public sealed class GameOverTextBubble(float beak) : Component
{
    private Group _body = null!;
    private Label _bubbleText = null!;

    public void SetText(string text) => _bubbleText.Text = text;

    public void ChangeVisibility(bool visible)
    {
        if (visible && _body.Alpha == 0 && IsOn)
            Node.ScaleTo(1, 0.25).From(new Vector2(0.6f)).Ease(Ease.OutBack);
        _body.Alpha = visible ? 1 : 0;
    }

    protected override void Joined()
    {
        _body = Node.Add<Group>();
        _body.Alpha = 0;
        _bubbleText = Node.Bubble(Letters.Body.Sized(38), beak);
    }
}
