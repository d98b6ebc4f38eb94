using Protocol.Realtime;

namespace DebugTools;

/// <summary>What the buttons of the panel do.</summary>
public sealed class ConnectionTools(Signals signalBus, RealtimeClient client)
{
    public void Discoonect() => client.Disconnect();
    public void Rejoin() => client.ReconnectAndRejoin();
    public void ConnectToMaster() => signalBus.Fire(new ConnectToMasterSignal());
    public void Dump() => signalBus.Fire(new DumpModelsSignal());
}
