namespace Core;

/// <summary>Ticks at an interval for as long as its flag is true. The first tick comes one interval after the flag has turned.</summary>
public sealed class Timer(Clock clock, Action onTick, Observable<bool> isActive, float interval)
{
    private IDisposable? _running;

    public void Initialize() => isActive.Subscribe(active =>
    {
        if (active)
            Start();
        else
            Stop();
    });

    public void Start()
    {
        Stop();
        _running = clock.Every(interval).Subscribe(_ => onTick());
    }

    public void Stop()
    {
        _running?.Dispose();
        _running = null;
    }
}
