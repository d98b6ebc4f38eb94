using GameLogic;
using Server.Settings;

namespace Play;

/// <summary>What a player does to duel.</summary>
internal static class Duels
{
    public const int Stake = 100;
    public const int Prize = 190;

    /// <summary>Two rounds are enough where the duel itself isn't tried.</summary>
    public static ServerSettings Shorter(ServerSettings settings) =>
        settings with { Matches = settings.Matches with { Duel = settings.Matches.Duel with { MaxRounds = 2 } } };

    /// <summary>As long as it is his turn he takes what glows, and banks as soon as he may.</summary>
    /// <param name="byKeys">The keyboard is enough for a whole duel.</param>
    /// <param name="banks">Else he rolls on, whatever he has.</param>
    public static void PlaysDuel(this TestPlayer player, GameModel model, bool byKeys = false, bool banks = true)
    {
        if (player.CanTap("Game/AcceptLoss"))
            Does("AcceptLoss", Key.A);
        else if (!model.IsLocalPlayerActive() || model.IsRolling)
            player.Passes(0.25);
        else if (banks && model.IsCollectInteractive == CollectButtonState.CollectInteractable)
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

    /// <summary>Plays until a roll brings nothing.</summary>
    public static void LosesRoll(this TestPlayer player)
    {
        var model = player.Get<GameModel>(SceneNames.Game);
        for (var end = player.Now + 300; !player.CanTap("Game/AcceptLoss") && player.Now < end;)
            player.PlaysDuel(model, banks: false);
        player.Finds("Game/AcceptLoss");
    }

    /// <summary>Plays his turns until a result is shown.</summary>
    /// <param name="meanwhile">Happens between his steps; he plays by keys then.</param>
    public static void PlaysToTheEnd(this TestPlayer player, string result = SceneNames.GameOver_DuelGame, Action? meanwhile = null)
    {
        var model = player.Get<GameModel>(SceneNames.Game);
        for (var end = player.Now + 1500; !player.IsSeen($"{result}/Banner") && player.Now < end;)
        {
            player.PlaysDuel(model, byKeys: meanwhile != null);
            meanwhile?.Invoke();
        }
        player.Waits(result);
    }

    /// <summary>From the lobby to a table for duels. The dearest one that he can pay is offered first.</summary>
    public static void ChoosesDuel(this TestPlayer player, int bet = Stake)
    {
        player.Taps("Lobby_Main/Play");
        player.Waits(SceneNames.SelectGameScene);
        var play = $"{SceneNames.SelectGameScene}/[Table] Duel : {bet}/Play";
        player.Finds($"{SceneNames.SelectGameScene}/Info");
        for (var i = 0; i < 8 && !player.CanTap(play); i++)
        {
            player.Presses(Key.Left);
            player.Passes(0.5);
        }
        player.Taps(play);
    }

    /// <summary>Turns the lobby's carousel until a banner is seen; it takes turns with all that is on.</summary>
    public static void TurnsTo(this TestPlayer player, string banner)
    {
        for (var i = 0; i < 12 && !player.CanTap(banner); i++)
        {
            player.Drags("Lobby_Main/Banners/Window", right: i < 6 ? -200 : 200, up: 0);
            player.Passes(1);
        }
    }

    /// <summary>Waits until there is an opponent and the match begins.</summary>
    public static void BeginsDuel(this TestPlayer player) => player.Waits(SceneNames.Game, atMost: 60);
}
