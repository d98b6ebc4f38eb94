using Components.Lobby;
using Protocol.Lobby;

namespace Components.Tutorials;

/// <summary>Gives the host his turn after all popups of the lobby, whenever there are news of the player.</summary>
public sealed class LobbyTutorialTrigger(ProcessLobbyTutorialsCommand tutorials) : IEventAction, IHearsPlayerInfo
{
    private readonly Subject<Unit> _checks = new();

    public LobbyTurn Turn => LobbyTurn.Tutorials;

    public bool IsReady() => true;
    public Task WaitUntilReady(CancellationToken token) => _checks.FirstAsync(token);
    public Task Execute(CancellationToken token) => tutorials.Execute(token);
    public void Hear(PlayerInfo info, bool isAnotherPlayer) => _checks.OnNext(Unit.Default);
}
