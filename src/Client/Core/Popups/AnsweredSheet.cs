namespace Core;

/// <summary>A scene with a question, for whoever waits for the player's answer. However the waiting ends, the scene goes.</summary>
public abstract class AnsweredSheet(SceneTransitionController scenes, string scene)
{
    private readonly ScopedCompletionSource<bool> _answer = new();

    /// <returns>False when nobody waits for it.</returns>
    public bool Answer(bool agrees) => _answer.TrySetResult(agrees);

    protected async Task<bool> Ask()
    {
        _answer.Initialize();
        scenes.LoadAndActivate(scene);
        try
        {
            return await _answer.Task;
        }
        finally
        {
            scenes.Deactivate(scene, false);
        }
    }
}
