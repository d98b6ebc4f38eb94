namespace Components.LoginScreen;

/// <summary>The host behind his sheet of paper, which is as high as what is written on it.</summary>
public sealed class LogoBottomView
{
    public const float OpenHeight = 730;
    public const float OpenCaption = -125;

    private const float ClosedHeight = 270;
    private const float ClosedCaption = -66;
    private const double TurnTime = 0.25;

    private Tween? _turn;
    private bool? _isAtSignIn;

    public required Group BottomAuthGroup { get; init; }

    /// <summary>Stands on its lower edge.</summary>
    public required Node Sheet { get; init; }
    public required Label DescriberLoginText { get; init; }

    public required Group SignInContent { get; init; }
    public required PushButton GuestButton { get; init; }

    /// <summary>On that button.</summary>
    public required KnownGuestView Guest { get; init; }
    public required PushButton FBConnectButton { get; init; }
    public required PushButton VKConnectButton { get; init; }
    public required PushButton GooglePlayGamesConnectButton { get; init; }
    public required PushButton AppleConnectButton { get; init; }

    public required LoaderAnimator LoaderAnimator { get; init; }

    public IEnumerable<PushButton> SignInButtons => [GuestButton, FBConnectButton, VKConnectButton, GooglePlayGamesConnectButton, AppleConnectButton];

    /// <summary>Turns the sheet to the ways to play, or to the spinner.</summary>
    public void Turn(bool toSignIn)
    {
        if (_isAtSignIn == toSignIn)
            return;
        _isAtSignIn = toSignIn;
        _turn?.Stop(StopAt.End);
        SignInContent.Node.Active = toSignIn;
        LoaderAnimator.Node.Active = !toSignIn;
        DescriberLoginText.Style = toSignIn ? Letters.Caption.Sized(31) : Letters.Word;
        var (height, caption) = toSignIn ? (OpenHeight, OpenCaption) : (ClosedHeight, ClosedCaption);
        // What moves can't be pressed.
        SignInContent.SetAlphaAndRaycast(0);
        _turn = new Timeline()
            .With(Sheet.SizeTo(Sheet.SizeDelta with { Y = height }, TurnTime).Ease(Ease.OutCubic))
            .With(DescriberLoginText.Node.MoveToY(caption, TurnTime).Ease(Ease.OutCubic))
            .With(Tweening.Of(Sheet, () => SignInContent.Alpha, SignInContent.SetAlphaAndRaycast, 1, TurnTime));
    }
}
