namespace Play;

internal static class Arrivals
{
    private const string Guest = $"{SceneNames.LoginScreen}/Guest";

    /// <summary>Leads a player from the start of his game to where his story begins. If he has played before, he goes on as the same guest.</summary>
    /// <param name="scene">The lobby; the tables; the search, in which he waits for whoever comes next; or a match, for which he finds an opponent.</param>
    public static TestPlayer Enters(this TestPlayer player, string scene = SceneNames.Lobby_Main)
    {
        for (var end = player.Now + 10; !player.CanTap(Guest) && !player.IsSeen("Lobby_Main/Play") && player.Now < end;)
            player.Passes(0.1);
        if (player.CanTap(Guest))
            player.Taps(Guest);
        player.Waits(SceneNames.Lobby_Main);
        player.Waits(SceneNames.Lobby_Bars);
        // What his level has opened loses its lock before his eyes, and meanwhile nothing else can be pressed.
        player.Passes(1);
        for (var end = player.Now + 10; player.Get<ApplicationState>().LobbyInputBlocked && player.Now < end;)
            player.Passes(0.1);
        switch (scene)
        {
            case SceneNames.Lobby_Main:
                break;
            case SceneNames.SelectGameScene:
                player.Taps("Lobby_Main/Play");
                player.Waits(scene);
                player.Passes(0.5);
                break;
            case SceneNames.FindOpponent:
                player.ChoosesDuel();
                player.Waits(scene);
                break;
            case SceneNames.Game:
                player.ChoosesDuel();
                player.BeginsDuel();
                break;
            default:
                throw new ArgumentException($"From the lobby each test finds the way to '{scene}' by itself.", nameof(scene));
        }
        return player;
    }

    public static void LogsOut(this TestPlayer player)
    {
        player.Taps("Lobby_Bars/TopBar/Settings");
        player.Taps("Lobby_Bars/Login");
        player.Waits(SceneNames.LoginScreen);
        player.Sees("Choose how to play");
    }

    /// <summary>Somebody else goes on in the same window: who has an account with a service.</summary>
    public static void SignsIn(this TestPlayer player)
    {
        player.Taps("Menu_Logo/VK");
        player.Taps("SignIn_Popup/SignIn");
        player.Waits(SceneNames.Lobby_Main);
    }

    /// <summary>He hears that his match goes on, and has something else to do first.</summary>
    public static TestPlayer StaysInLobby(this TestPlayer player)
    {
        player.Sees("Your game isn’t over yet");
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.SystemMessage);
        return player;
    }

    /// <summary>Leads two players from the start of their games to one table.</summary>
    public static (TestPlayer, TestPlayer) Meets(this TestPlayer player, TestPlayer other)
    {
        player.Enters(SceneNames.FindOpponent);
        other.Enters(SceneNames.FindOpponent);
        player.BeginsDuel();
        other.BeginsDuel();
        return (player, other);
    }

    /// <summary>Opens an event from the tab on which all of them stand.</summary>
    public static void OpensEvent(this TestPlayer player, string card, string scene)
    {
        if (!player.IsSeen($"{SceneNames.EventsHub}/{card}"))
            player.Taps("Lobby_Bars/Tabs/EventsHub");
        player.Taps($"{SceneNames.EventsHub}/{card}");
        player.Waits(scene);
    }
}
