namespace Bench;

/// <summary>One way through the game's screens in the real window and back to the lobby, by a player who has everything.</summary>
/// <param name="Goal">The scene to which it leads.</param>
/// <param name="LongFrames">Milliseconds of each frame that was missed.</param>
internal sealed record Walk(string Goal, IReadOnlyList<double> LongFrames)
{
    private const string Events = "Lobby_Bars/Tabs/EventsHub";

    /// <summary>The controls that lead there from the lobby, and the scene.</summary>
    private static readonly (string[] Controls, string Goal)[] _ways =
    [
        (["Lobby_Bars/Tabs/Shop"], SceneNames.Shop_Main),
        (["Lobby_Bars/Tabs/Collection", "Collection/Item1[0]"], SceneNames.Collection_Preview),
        (["Lobby_Bars/Tabs/Profile"], SceneNames.Profile),
        ([Events, $"{SceneNames.EventsHub}/Tournaments/Enter"], SceneNames.TournamentGame),
        ([Events, $"{SceneNames.EventsHub}/ComboMania/Enter"], SceneNames.Event_Combomania_Main),
        ([Events, $"{SceneNames.EventsHub}/TheGrandHotel/Enter"], SceneNames.Event_Elevator),
        ([Events, $"{SceneNames.EventsHub}/EndlessRewards/Enter"], SceneNames.Event_EndlessRewards),
        ([Events, $"{SceneNames.EventsHub}/DiceDerby/Enter"], SceneNames.Event_HorseRace),
        (["Lobby_Main/Play", $"{SceneNames.SelectGameScene}/BestPlayers"], SceneNames.TopRanksPopup),
        (["Lobby_Main/Season"], SceneNames.BattlePassMainScreen),
        (["Lobby_Main/Friends/Button"], SceneNames.Friends),
        (["Lobby_Main/FreeRewards/Button"], SceneNames.Popup_Rewards),
        (["Lobby_Main/Vip/Button"], SceneNames.Vip),
    ];

    public static int Run()
    {
        using var game = new BuiltGame();
        foreach (var walk in Measure(game))
            Console.WriteLine($"{walk.Goal}: {(walk.LongFrames.Count == 0 ? "no long frame" : $"{string.Join(", ", walk.LongFrames)} ms")}");
        return 0;
    }

    /// <summary>All ways, twice. A client without a window goes them on a server of its own and tells where each control is.</summary>
    public static IReadOnlyList<Walk> Measure(BuiltGame game)
    {
        using var world = new World();
        using (var newcomer = world.Player("model"))
        {
            newcomer.Waits(SceneNames.Lobby_Main);
            Wealth.Give(world.Server.Accounts, newcomer.Get<IPlayerGlobalData>().PlayerId);
        }
        using var model = world.Player("model");
        model.Taps($"{SceneNames.LoginScreen}/Guest");
        model.Waits(SceneNames.Lobby_Main);

        game.OpenFirst(Wealth.Give);
        // An offer and the season show themselves to whoever comes.
        foreach (var popup in (string[])[SceneNames.Popup_LobbyBanners, SceneNames.BP_SeasonOfferSmall_Popup])
        {
            game.WaitFor($"'{popup}' is shown");
            Looks();
            game.Press("Escape");
        }
        Looks();
        model.Passes(6);

        var walks = new List<Walk> { new(SceneNames.Lobby_Main, game.LongFrames) };
        for (var i = 0; i < 2; i++)
            foreach (var (controls, goal) in _ways)
            {
                foreach (var control in controls)
                {
                    game.Click(model.Finds(control));
                    Looks();
                    model.Taps(control);
                    model.Passes(2);
                }
                model.Waits(goal);
                game.WaitFor($"'{goal}' is shown");
                while (!model.CanTap("Lobby_Main/Play"))
                {
                    game.Press("Escape");
                    Looks();
                    model.Presses(Key.Escape);
                    model.Passes(2);
                }
                walks.Add(new Walk(goal, [.. game.LongFrames.Skip(walks.Sum(walk => walk.LongFrames.Count))]));
            }
        return walks;

        // The model goes on only when the game is at rest: it would take processor time from what is measured.
        static void Looks() => Thread.Sleep(2000);
    }
}
