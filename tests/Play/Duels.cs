using GameLogic;
using Server.Accounts;

namespace Play;

/// <summary>What a player does to duel.</summary>
internal static class Duels
{
    public const int Stake = 100;
    public const int Prize = 190;

    /// <summary>As long as it is his turn he takes what glows, and banks as soon as he may.</summary>
    /// <param name="byKeys">The keyboard is enough for a whole duel.</param>
    public static void PlaysDuel(this TestPlayer player, GameModel model, bool byKeys = false)
    {
        if (player.CanTap("Game/AcceptLoss"))
            Does("AcceptLoss", Key.A);
        else if (!model.IsLocalPlayerActive() || model.IsRolling)
            player.Passes(0.25);
        else if (model.IsCollectInteractive == CollectButtonState.CollectInteractible)
            Does("Bank", Key.B);
        else if (model.State == GameModelState.Pick && !model.Desk.GetCurrentRow()!.IsValid)
            PicksWhatGlows();
        else if (model.State is GameModelState.StartRound or GameModelState.Pick or GameModelState.Client_FreeRoll)
            Does("Roll", Key.R);
        else
            player.Passes(0.25);

        void PicksWhatGlows()
        {
            player.Passes(1);
            foreach (var index in model.Dice.Index().Where(die => die.Item is { IsFramed: true, IsUsed: false }).Select(die => die.Index).ToArray())
                Does($"Die{index}/Touch", Key.D1 + index);
        }

        void Does(string control, Key key)
        {
            if (byKeys)
                player.Presses(key);
            else
                player.Taps($"Game/{control}");
        }
    }

    /// <summary>From the lobby to a table, and with an opponent to the first roll.</summary>
    /// <param name="isAlone">The server finds him an opponent; otherwise somebody else will come.</param>
    /// <param name="account">What he has become by then.</param>
    public static TestPlayer SitsDown(this World world, string name, bool isAlone = true, Func<Account, Account>? account = null)
    {
        var player = world.Player(name);
        player.Waits(SceneNames.Lobby_Main);
        if (account != null)
        {
            world.Server.Accounts.Change(player.Get<IPlayerGlobalData>().PlayerId, account);
            // He is told when he has surely come home.
            player.Passes(6);
        }
        player.Taps("Lobby_Main/Play");
        player.Waits(SceneNames.FindOpponent);
        if (isAlone)
            player.BeginsDuel();
        return player;
    }

    public static void BeginsDuel(this TestPlayer player) => player.Waits(SceneNames.Game, atMost: 60);
}
