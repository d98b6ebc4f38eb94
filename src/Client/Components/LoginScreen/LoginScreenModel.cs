namespace Components.LoginScreen;

public enum LoginScreenState
{
    /// <summary>The player chooses how to play.</summary>
    Default = 0,
    Connecting = 1,

    /// <summary>A sign-in is running; the choices are seen but can't be used.</summary>
    Authentication = 2,
}

public interface ILoginScreenModel
{
    LoginScreenState LoginScreenState { get; set; }

    /// <summary>The connection broke and hasn't come back.</summary>
    bool LostConnection { get; set; }
}

public interface IReactiveLoginScreenModel
{
    ILive<LoginScreenState> LoginScreenState { get; }
}

public sealed class LoginScreenModel : ILoginScreenModel, IReactiveLoginScreenModel
{
    private readonly Live<LoginScreenState> _loginScreenState = new();

    public LoginScreenState LoginScreenState
    {
        get => _loginScreenState.Value;
        set => _loginScreenState.Value = value;
    }

    public bool LostConnection { get; set; }

    ILive<LoginScreenState> IReactiveLoginScreenModel.LoginScreenState => _loginScreenState;
}
