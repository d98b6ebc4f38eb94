namespace Play.Sweeps;

/// <summary>Where a player may be when something happens.</summary>
/// <param name="Goes">From the lobby.</param>
internal sealed record Place(string Name, Action<TestPlayer> Goes)
{
    public static readonly Place Lobby = new("lobby");
    public static readonly Place Closed = new("closed", player => player.Dispose());
    public static readonly Place Offline = new("offline", LosesServer);
    public static readonly Place[] Matches = [new("search", player => player.ChoosesDuel()), new("match", player => player.Enters(SceneNames.Game))];

    public static readonly Place[] OnScreen =
    [
        Lobby,
        new("collection", "Lobby_Bars/Collection"),
        new("profile", "Lobby_Bars/Profile"),
        new("shop", "Lobby_Bars/Tabs/Shop"),
        new("events", "Lobby_Bars/Tabs/EventsHub"),
        new("tournaments", "Lobby_Bars/Tabs/EventsHub", "EventsHub/Tournaments/Enter"),
        new("Combomania", "Lobby_Bars/Tabs/EventsHub", "EventsHub/ComboMania"),
        new("Harbour Derby", "Lobby_Bars/Tabs/EventsHub", "EventsHub/DiceDerby"),
        new("Grand Lift", "Lobby_Bars/Tabs/EventsHub", "EventsHub/TheGrandHotel/Enter"),
        new("Endless Pier", "Lobby_Bars/Tabs/EventsHub", "EventsHub/EndlessRewards/Enter"),
        new("friends", "Lobby_Main/Friends/Button"),
        new("tables", "Lobby_Main/Play"),
        new("settings", "Lobby_Bars/Settings"),
        new("languages", "Lobby_Bars/Settings", "Lobby_Bars/Language"),
        new("rules", "Lobby_Bars/Settings", "Lobby_Bars/Rules"),
        new("chest's popup", "Lobby_Main/Slot0"),
        new("season", "Lobby_Main/Season"),
        new("free gifts", "Lobby_Main/FreeRewards/Button"),
        new("club", "Lobby_Main/Vip/Button"),
    ];

    public static readonly Place[] Away =
    [
        .. Matches,
        new("login", "Lobby_Bars/Settings", "Lobby_Bars/Login"),
        new("advert for a gift", "Lobby_Main/FreeRewards/Button", "Rewards_Popup/Step0/Tile/Collect"),
        new("minimised", player => player.Minimises()),
        Closed,
        Offline,
    ];

    private Place(string name, params string[] taps) : this(name, player => Taps(player, taps))
    {
    }

    public override string ToString() => Name;

    private static void Taps(TestPlayer player, string[] taps)
    {
        foreach (var path in taps)
        {
            player.Taps(path);
            player.Passes(2);
        }
    }

    private static void LosesServer(TestPlayer player)
    {
        player.Line.IsDown = true;
        player.Line.Breaks();
        player.Passes(5);
    }
}
