using Protocol.Realtime;

namespace DebugTools;

/// <summary>Makes the connection worse, to see how the game takes it. What is set holds within a second.</summary>
public sealed class NetworkSimulationKitController(Toggle simulationToggle, DebugSlider lagSlider, DebugSlider jitSlider, DebugSlider lossSlider, Label connectionStatus) : Component
{
    private RealtimeClient _client = null!;

    [Inject]
    public void Construct(RealtimeClient client, Clock clock)
    {
        _client = client;
        clock.Every(1).Subscribe(_ => Apply()).RegisterTo(Life);
    }

    protected override void Wake()
    {
        _client.StateChanged += Show;
        Show(_client.State, _client.State);
        Apply();
    }

    protected override void Destroyed() => _client.StateChanged -= Show;

    private void Apply()
    {
        var simulation = _client.Simulation;
        simulation.IsEnabled = simulationToggle.IsOnNow.Value;
        lagSlider.Tell("Lag", simulation.IncomingLag);
        simulation.IncomingLag = simulation.OutgoingLag = lagSlider.Value;
        jitSlider.Tell("Jit", simulation.IncomingJitter);
        simulation.IncomingJitter = simulation.OutgoingJitter = jitSlider.Value;
        lossSlider.Tell("Loss", simulation.IncomingLossPercentage);
        simulation.IncomingLossPercentage = simulation.OutgoingLossPercentage = lossSlider.Value;
    }

    private void Show(ClientState previous, ClientState state) => connectionStatus.Text = state.ToString();
}
