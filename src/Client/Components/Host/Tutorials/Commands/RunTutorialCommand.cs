namespace Components.Tutorials;

/// <summary>Loads the overlay where it isn't there, and runs a tutorial on it.</summary>
public sealed class RunTutorialCommand(EnsureSceneIsLoadedAndReadyCommand ensureLoaded, IResourceProvider<ITutorialsSystemSequenceChain> tutorials)
    : ICommandAsync<(string Name, bool DisableAfter), bool>
{
    public async Task<bool> Execute((string Name, bool DisableAfter) run, CancellationToken token)
    {
        await ensureLoaded.Execute(SceneNames.Tutorial_Overlay, token);
        token.ThrowIfCancellationRequested();
        return await tutorials.Get().Execute(run, token);
    }
}
