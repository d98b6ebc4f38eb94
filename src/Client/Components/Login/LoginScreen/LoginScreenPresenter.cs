namespace Components.LoginScreen;

public sealed class LoginScreenPresenter(LoginScreenModel model, LogoView view, Signals signalBus) : IInitialize
{
    private readonly LoginAsGuestSignal _loginAsGuest = new();
    private readonly LoginWithFacebookSignal _loginWithFacebook = new();
    private readonly LoginWithVkSignal _loginWithVk = new();
    private readonly LoginWithGooglePlayGamesSignal _loginWithGooglePlayGames = new();

    public void Initialize()
    {
        model.LoginScreenState.Subscribe(view.SetState);
        model.Guest.Subscribe(view.BottomView.Guest.Show);
        var buttons = view.BottomView;
        buttons.GuestButton.Clicked += () => signalBus.Fire(_loginAsGuest);
        buttons.FBConnectButton.Clicked += () => signalBus.Fire(_loginWithFacebook);
        buttons.VKConnectButton.Clicked += () => signalBus.Fire(_loginWithVk);
        buttons.GooglePlayGamesConnectButton.Clicked += () => signalBus.Fire(_loginWithGooglePlayGames);
        // There is no such sign-in on this platform.
        buttons.AppleConnectButton.Node.Active = false;
    }
}
