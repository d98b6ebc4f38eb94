using Components.ConnectionManagement;
using Components.GameServices;
using GameLogic;
using Protocol;
using Protocol.Messages;
using Protocol.Realtime;
using Server.Accounts;

namespace Play;

/// <summary>What a player does to duel.</summary>
internal static class Duels
{
    public const int Stake = 100;
    public const int Prize = 190;

    /// <summary>As long as it is his turn he takes what glows, and banks as soon as he may.</summary>
    public static void PlaysDuel(this TestPlayer player, GameModel model)
    {
        if (player.CanTap("Game/AcceptLoss"))
            player.Taps("Game/AcceptLoss");
        else if (!model.IsLocalPlayerActive() || model.IsRolling)
            player.Passes(0.25);
        else if (model.IsCollectInteractive == CollectButtonState.CollectInteractible)
            player.Taps("Game/Bank");
        else if (model.State == GameModelState.Pick && !model.Desk.GetCurrentRow()!.IsValid)
            PicksWhatGlows(player, model);
        else if (model.State is GameModelState.StartRound or GameModelState.Pick or GameModelState.Client_FreeRoll)
            player.Taps("Game/Roll");
        else
            player.Passes(0.25);
    }

    private static void PicksWhatGlows(TestPlayer player, GameModel model)
    {
        player.Passes(1);
        foreach (var index in model.Dice.Index().Where(die => die.Item is { IsFramed: true, IsUsed: false }).Select(die => die.Index).ToArray())
            player.Taps($"Game/Die{index}/Touch");
    }

    /// <summary>What the search for an opponent does until its screens are there.</summary>
    /// <param name="isAlone">The server finds him an opponent; otherwise somebody else will come.</param>
    /// <param name="account">What he has become by then.</param>
    public static TestPlayer SitsDown(this World world, string name, bool isAlone = true, Func<Account, Account>? account = null)
    {
        var player = world.Player(name).WithLobby();
        player.Waits(SceneNames.Lobby_Main);
        if (account != null)
        {
            world.Server.Accounts.Change(player.Get<IPlayerGlobalData>().PlayerId, account);
            // He is told when he has surely come home.
            player.Passes(6);
        }
        var (director, signals, line) = (player.Get<SceneTransitionController>(), player.Get<Signals>(), player.Get<RealtimeClient>());
        player.Game.Run(() =>
        {
            director.LoadAndDeactivate(SceneNames.Game, immediately: true);
            signals.On<CreateOrJoinRandomRoomSignal>(signal =>
            {
                if (signal.Create)
                    line.CreateRoom(new RoomOptions { MaxPlayers = 2, CustomProperties = new Table { ["C0"] = Stake, ["C1"] = false }, Plugins = ["dobrix"] });
                else
                    line.JoinRandomRoom(new Table { ["C0"] = Stake }, 2);
            });
        });
        player.Passes(0.5);
        player.Game.Run(player.Get<IConnectionTasks>().CreateOrJoinRoom);
        player.Passes(1);
        if (isAlone)
            player.BeginsDuel();
        return player;
    }

    /// <summary>Waits for the opponent, says that he is ready, and goes to the table.</summary>
    public static void BeginsDuel(this TestPlayer player)
    {
        var line = player.Get<RealtimeClient>();
        while (line.CurrentRoom is not { PlayerCount: 2 })
            player.Passes(0.25);
        player.Game.Run(() => player.Get<IntermediatePlayersInfo>().Local.SetReady(true, sendToServer: true));
        player.Passes(1);
        player.Game.Run(() => player.Get<SceneTransitionController>().SetActiveScenes(SceneNames.Game));
        player.Waits(SceneNames.Game);
    }
}
