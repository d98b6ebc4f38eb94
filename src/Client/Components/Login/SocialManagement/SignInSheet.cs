namespace Components.SocialManagement;

/// <summary>Asks the player whether he wants to sign in with a test account.</summary>
public sealed class SignInSheet(SceneTransitionController scenes) : AnsweredSheet(scenes, SceneNames.SignInSheet)
{
    /// <summary>The service in whose place the sheet stands.</summary>
    public AuthType Service { get; private set; }

    public Task<bool> Ask(AuthType service)
    {
        Service = service;
        return Ask();
    }
}
