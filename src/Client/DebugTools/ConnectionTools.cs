using Protocol.Realtime;

namespace DebugTools;

/// <summary>What the buttons of the panel do.</summary>
public sealed class ConnectionTools(Signals signalBus, RealtimeClient client, NetworkCommandsAccumulator accumulator, NetworkCommandsPlayback playback)
{
    public void Disconnect() => client.Disconnect();
    public void Rejoin() => client.ReconnectAndRejoin();
    public void ConnectToMaster() => signalBus.Fire(new ConnectToMasterSignal());
    public void Dump() => signalBus.Fire(new DumpModelsSignal());

    /// <summary>Begins to write down what the server sends, or stops.</summary>
    /// <returns>Whether it does now.</returns>
    public bool Record() => accumulator.IsAccumulating = !accumulator.IsAccumulating;

    public void Playback() => playback.PlaybackAccumulatedEvents();
}
