namespace Components.LoginScreen;

public sealed class LoginAsGuestSignal;

public sealed class LoginWithFacebookSignal;

public sealed class LoginWithVkSignal;

public sealed class LoginWithAppleSignal;

public sealed class LoginWithGooglePlayGamesSignal;
