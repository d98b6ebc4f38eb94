using Components.AdsManagement;

namespace Play.CreateGame;

public sealed class WildClicksTests : IDisposable
{
    private static readonly string[] _scenes =
    [
        SceneNames.Lobby_Main, SceneNames.SelectGameScene, SceneNames.FindOpponent, SceneNames.Popup_LeaveGame, SceneNames.SystemMessage,
        SceneNames.RankingPopup, SceneNames.AdvertSheet,
    ];

    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(1) }) { Adverts = AdvertOutcome.Shown };

    public void Dispose() => _world.Dispose();

    /// <summary>Whatever moves or is on its way, a click may hit it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void However_wildly_a_player_clicks_he_can_sit_down_to_play_afterwards(int seed)
    {
        var player = _world.Player("player");
        player.Waits(SceneNames.Lobby_Main);
        _world.Server.Accounts.Change(player.Get<IPlayerGlobalData>().PlayerId, account => account with { Level = 6, Chips = 5000 });
        player.Passes(6);

        var chance = new Random(seed);
        for (var i = 0; i < 400; i++)
        {
            if (chance.Next(12) == 0)
                player.Presses(Key.Escape);
            else
                ClicksAnything(player, chance);
            player.Passes(chance.Next(4) == 0 ? chance.NextDouble() : chance.NextDouble() * 0.1);
        }

        for (var end = _world.Now + 60; !player.CanTap("Lobby_Main/Play") && _world.Now < end;)
        {
            foreach (var leaves in new[] { "Game_Leave_Popup/Leave", "System_Message/Orange", "Advert_Popup/Popup/Close" })
                if (player.CanTap(leaves))
                    player.Taps(leaves);
            player.Presses(Key.Escape);
            player.Passes(1.5);
        }
        player.ChoosesDuel(500);
        player.Waits(SceneNames.FindOpponent);
        player.BeginsDuel();
    }

    private static void ClicksAnything(TestPlayer player, Random chance)
    {
        var game = player.Game;
        var buttons = game.Run(() => _scenes.Where(game.Scenes.IsLoaded).SelectMany(scene => game.Scenes.Root(scene)!.Below<Button>())
            .Where(button => button.IsOn && game.Input.CanReach(button.Node)).ToArray());
        if (buttons.Length == 0)
            return;
        var pixel = game.View.ToPixel(game.Run(() => buttons[chance.Next(buttons.Length)].Node is var node ? node.ToWorld(node.Rect.Middle) : default));
        game.Input.PointerMove(pixel);
        game.Input.PointerDown(pixel);
        game.Input.PointerUp(pixel);
        player.Passes(1 / 60.0);
    }
}
