using Protocol.Realtime;

namespace Core;

/// <summary>The way to the server and back: requests, and the last message of each kind.</summary>
public sealed class NetworkInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single(container => new RealtimeClient(container.Get<ClientOptions>().Dialer, container.Get<Clock>()))
            .As(typeof(RealtimeClient), typeof(IDisposable));
        bind.Single<NetworkService>().AsInterfaces();
        bind.Single<WebBackEnd>().As(typeof(WebBackEnd), typeof(IDisposable));
        bind.Single<ServerResponseCache>().AsAll().AtOnce();
        bind.Single<RequestQueue>().AsInterfaces();
        bind.Single<NetworkCommandsIdWatcher>().AsInterfaces();
        bind.Single<NetworkCommandsPlayback>();
        bind.Single<NetworkCommandsAccumulator>();
        bind.Single<Sender>().AsAll();
        bind.Single<ServerTalk>();
        bind.Single<ClearResponseCommand>();
        bind.Single<MarkResponseAsProcessedCommand>();
        bind.Single<WaitForInfoCommand>();
        bind.Single<RequestInfoCommand>();
        bind.On<PlayerLeftSignal>().Calls<IClearResponseAction>((responses, _) => responses.ClearAll());
    }
}
