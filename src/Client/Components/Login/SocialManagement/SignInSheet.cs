namespace Components.SocialManagement;

/// <summary>Asks the player whether he wants to sign in with a test account.</summary>
public sealed class SignInSheet(SceneTransitionController scenes)
{
    private readonly ScopedCompletionSource<bool> _answer = new();

    /// <summary>The service in whose place the sheet stands.</summary>
    public AuthType Service { get; private set; }

    public async Task<bool> Ask(AuthType service)
    {
        Service = service;
        _answer.Initialize();
        scenes.LoadAndActivate(SceneNames.SignInSheet);
        try
        {
            return await _answer.Task;
        }
        finally
        {
            scenes.Deactivate(SceneNames.SignInSheet, false);
        }
    }

    public void Answer(bool signIn) => _answer.TrySetResult(signIn);
}
