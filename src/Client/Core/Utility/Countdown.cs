namespace Core;

/// <summary>Something with seconds left that a <see cref="Countdown"/> counts down.</summary>
public interface ICountdownClient
{
    int TimeLeft { get; set; }
    Live<bool> IsRunning { get; }
}

/// <summary>
/// Takes one second a second from its client while that one runs. The server sends remaining times now and then;
/// between its messages the client counts by itself.
/// </summary>
public class Countdown : IInitialize
{
    public delegate Countdown Factory(ICountdownClient client);

    private readonly ICountdownClient _client;
    private readonly Timer _timer;

    public Countdown(Clock clock, ICountdownClient client)
    {
        _client = client;
        _timer = new Timer(clock, Tick, client.IsRunning, 1);
    }

    public void Initialize() => _timer.Initialize();

    private void Tick()
    {
        if (_client.TimeLeft > 0)
        {
            _client.TimeLeft--;
            return;
        }
        _client.TimeLeft = 0;
        _client.IsRunning.Value = false;
    }
}

/// <summary>One that runs for as long as the container that binds it.</summary>
public sealed class Countdown<T>(Clock clock, T client) : Countdown(clock, client), IInitialize where T : ICountdownClient;
