namespace Components.Lobby;

public sealed class LobbyMainContentView
{
    public required PushButton PlayButton { get; init; }
}

public sealed class LobbyMainContentPresenter(LobbyMainContentView view, Signals signalBus) : IInitialize
{
    private readonly PlaySignal _play = new();

    public void Initialize() => view.PlayButton.Clicked += () => signalBus.Fire(_play);
}
