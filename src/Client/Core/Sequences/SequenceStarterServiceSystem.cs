namespace Core.Sequences;

public interface ISequenceStarterServiceSystem
{
    void StartSequence();
    void EndSequence();
}

/// <summary>Runs a scene's main sequence for as long as the scene is shown.</summary>
public class SequenceStarterServiceSystem<T>(T mainSequence, SceneScopeCancellationSource scopeCancellationSource) : ISequenceStarterServiceSystem
    where T : IActionCommandAsync
{
    private CancellationTokenSource? _ctx;

    public void StartSequence()
    {
        ResetToken();
        // A scene that is hidden while it still appears reports both; by then it has no scope to run in.
        if (!scopeCancellationSource.IsAlive)
            return;
        _ctx = Token.Link(scopeCancellationSource.Token);
        mainSequence.Execute(_ctx.Token).Detach();
    }

    public void EndSequence() => ResetToken();

    private void ResetToken() => Token.End(ref _ctx);
}
