namespace Components.LoginScreen;

/// <summary>The login screen: the game's name above; below it the ways to play, or the wait for the connection.</summary>
public sealed class LogoView
{
    private const float ShowingTime = 0.5f;

    public required Image LogoImage { get; init; }
    public required LogoBottomView BottomView { get; init; }

    public void SetState(LoginScreenState state)
    {
        var isConnecting = state == LoginScreenState.Connecting;
        foreach (var button in BottomView.SignInButtons)
            button.Interactable = state != LoginScreenState.Authentication;
        BottomView.DescriberLoginText.Term(isConnecting ? Captions.Login.Connecting : Captions.Login.PlayWithFriends);
        SetSignRequest(!isConnecting);
    }

    /// <summary>Shows the ways to play, or the spinner in their place.</summary>
    public void SetSignRequest(bool active) => BottomView.Turn(active);

    public void HideAll()
    {
        LogoImage.Alpha = 0;
        BottomView.BottomAuthGroup.Alpha = 0;
    }

    public void ShowLogo() => LogoImage.FadeTo(1, ShowingTime).Ease(Ease.OutSine);
    public void ShowBottomPanel() => BottomView.BottomAuthGroup.FadeTo(1, ShowingTime).Ease(Ease.OutSine);
}
