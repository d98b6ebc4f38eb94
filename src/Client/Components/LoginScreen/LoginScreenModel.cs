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

    /// <summary>The connection broke and hasn't come back.</summary>
    public bool LostConnection { get; set; }
}
