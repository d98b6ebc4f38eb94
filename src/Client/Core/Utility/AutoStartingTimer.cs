namespace Core;

/// <summary>Seconds left that begin to count down as soon as a positive time is set.</summary>
public sealed class AutoStartingTimer : ICountdownClient
{
    private readonly Live<int> _timeLeft = new();

    public AutoStartingTimer(Clock clock) => new Countdown(clock, this).Initialize();

    public int TimeLeft
    {
        get => _timeLeft.Value;
        set
        {
            _timeLeft.Value = value;
            IsRunning.Value = value > 0;
        }
    }

    /// <summary>What the countdown writes; it stops itself one tick after it has reached 0.</summary>
    int ICountdownClient.TimeLeft
    {
        get => _timeLeft.Value;
        set => _timeLeft.Value = value;
    }

    public ILive<int> TimeLeftReactive => _timeLeft;
    public Live<bool> IsRunning { get; } = new();
}
