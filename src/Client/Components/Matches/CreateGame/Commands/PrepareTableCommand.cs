namespace Components.CreateGame;

/// <summary>
/// The table hears that a match begins only if it is there. Building it takes several frames' time, so it waits until the
/// cards have come to rest, or until one of them is pressed.
/// </summary>
public sealed class PrepareTableCommand(SceneTransitionController scenes, Clock clock)
{
    private const double CardsRest = 0.6;

    private IDisposable? _due;

    public void ExecuteSoon()
    {
        Cancel();
        _due = clock.After(CardsRest, Execute);
    }

    /// <summary>Once for each visit: a table that is played at must not be hidden.</summary>
    public void Execute()
    {
        if (_due == null)
            return;
        Cancel();
        scenes.LoadAndDeactivate(SceneNames.Game, immediately: false);
    }

    public void Cancel()
    {
        _due?.Dispose();
        _due = null;
    }
}
