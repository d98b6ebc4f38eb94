namespace Core;

/// <summary>A sound as one link of a chain.</summary>
public sealed class RunnableSoundPlayer(ISoundPlayer soundPlayer, Sounds sound) : IRunnable
{
    public delegate RunnableSoundPlayer Factory(Sounds sound);

    public void Run() => Run(null);

    public void Run(Action<ExecutionResult>? onRun)
    {
        soundPlayer.Play(sound);
        onRun?.Invoke(ExecutionResult.Success);
    }
}
