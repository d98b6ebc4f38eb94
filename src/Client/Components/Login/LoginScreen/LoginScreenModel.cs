namespace Components.LoginScreen;

public enum LoginScreenState
{
    /// <summary>The player chooses how to play.</summary>
    Default = 0,
    Connecting = 1,

    /// <summary>A sign-in is running; the choices are seen but can't be used.</summary>
    Authentication = 2,
}

public sealed class LoginScreenModel
{
    public Live<LoginScreenState> LoginScreenState { get; } = new();

    /// <summary>Who goes on playing if he presses the first button; null if nobody has played here.</summary>
    public Live<KnownGuest?> Guest { get; } = new();

    /// <summary>The connection broke and hasn't come back.</summary>
    public bool LostConnection { get; set; }
}
