using Protocol.Matches;
using Protocol.Messages;

namespace Client.Tests.Components.GameOver;

/// <summary>A client that has just played: the test says how the match ended.</summary>
internal sealed class ResultTable : IDisposable
{
    private readonly string _scene;

    public ResultTable(string scene)
    {
        _scene = scene;
        Client = new TestClient(SceneNames.Lobby_Main, SceneNames.FindOpponent, SceneNames.Game);
        Hears(ResultEvents.Leagues());
        Client.Run(() => Client.Get<Signals>().On<SystemMessageConfigurationSignal>(message => Told.Add(message.SystemMessageType)));
        Client.Run(() => Client.Director.LoadAndDeactivate(scene, immediately: true));
        Client.Passes(0.2);
        Client.Run(() => Client.Director.SetActiveScenes(scene));
        Client.Passes(1);
    }

    public TestClient Client { get; }

    /// <summary>Messages that were shown.</summary>
    public List<SystemMessageConfigurationSignal.Type> Told { get; } = [];

    public T Get<T>() => Client.Get<T>(_scene);

    /// <summary>The player has won, unless the test says otherwise.</summary>
    public void Ends(MatchOutcome? outcome = null) => Ends(ResultEvents.Match(outcome ?? ResultEvents.Won));

    public void Ends(ServerEvent result)
    {
        Told.Clear();
        Hears(result);
        Shows();
    }

    /// <summary>The screen is shown once more, and reads what was last told.</summary>
    public void Shows()
    {
        Client.Fire(new SceneDeactivatedSignal(_scene));
        Client.Fire(new SceneActivatedSignal(_scene));
    }

    public bool CanPress(string button) => Client.Game.Run(() => Client.Game.Input.CanReach(Client.Game.Scenes.Root(_scene)!.Find(button)!));

    public void Dispose() => Client.Dispose();

    private void Hears(ServerEvent told) => Client.Run(() => Client.Get<ServerResponseCache>().EventReceived(told));
}
