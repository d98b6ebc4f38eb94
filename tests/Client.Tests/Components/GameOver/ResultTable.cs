using Protocol;
using Protocol.Messages;

namespace Client.Tests.Components.GameOver;

/// <summary>A client that has just played: the test says how the match ended.</summary>
internal sealed class ResultTable : IDisposable
{
    private readonly string _scene;

    public ResultTable(string scene, params string[] leagues)
    {
        _scene = scene;
        Client = new TestClient(SceneNames.Lobby_Main, SceneNames.FindOpponent, SceneNames.Game);
        Hears(NetworkCodes.Master.RiskAndDuelSetup, new Table
        {
            { 3, "http://nowhere" }, { 4, """{"Rewards":[]}""" }, { 7, Array.Empty<string>() },
            { 6, leagues.Length > 0 ? leagues : ["""{"Id":0,"TotalStars":10}""", """{"Id":1,"TotalStars":20}""", """{"Id":2,"TotalStars":30}"""] },
        });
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

    /// <summary>The player wins 20 chips and a star, unless the test changes something.</summary>
    /// <param name="changes">A null takes the value away.</param>
    public void Ends(params (byte Key, object? Value)[] changes)
    {
        var result = new Table
        {
            { 0, 0 }, { 1, new[] { 120, 80 } }, { 2, 0 }, { 3, true }, { 4, 20 }, { 5, 15 }, { 7, 1 }, { 8, 1 }, { 9, 5 }, { 10, 0 },
        };
        foreach (var (key, value) in changes)
        {
            result.Remove(key);
            if (value != null)
                result.Add(key, value);
        }
        EndsWith(result);
    }

    public void EndsWith(Table result)
    {
        Told.Clear();
        Hears(NetworkCodes.Game.EventCode, new Table { { 0, NetworkCodes.Game.EndGameResponse }, { 1, result } });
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

    private void Hears(byte code, Table content) => Client.Run(() => Client.Get<ServerResponseCache>().EventReceived(new ServerEvent(code, content)));
}
