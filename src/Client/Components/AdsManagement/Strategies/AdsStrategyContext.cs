namespace Components.AdsManagement;

/// <summary>One attempt to get an advert; it is done with the first service that has one.</summary>
public interface IAdsStrategyContext
{
    bool IsDone { get; set; }
}

public sealed class AdsStrategyContext : IAdsStrategyContext
{
    private bool _isDone;

    public bool IsDone
    {
        get => _isDone;
        set
        {
            if (_isDone && !value)
                throw new InvalidOperationException("Once the context is finished, it cannot be resumed.");
            _isDone = value;
        }
    }
}
