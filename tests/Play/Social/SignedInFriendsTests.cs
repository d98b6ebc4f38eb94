namespace Play.Social;

/// <summary>Two who have signed in by the same service find each other among their friends.</summary>
public sealed class SignedInFriendsTests : IDisposable
{
    private readonly World _world = new(options: options => options with { EndsWhenAloneFor = TimeSpan.FromDays(1) });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void They_are_friends_until_one_removes_the_other()
    {
        var (ada, bob) = (SignsIn("Ada"), SignsIn("Bob"));
        ada.Taps("Lobby_Main/Friends/Button");
        ada.Sees($"Player {bob.Id}");
        bob.Taps("Lobby_Main/Friends/Button");
        bob.Taps("Friends/Friends/Sheet/Person/Remove");
        bob.Taps("System_Message/Orange");
        bob.Sees("No friends here yet");
        ada.Presses(Key.Escape);
        ada.Waits(SceneNames.Lobby_Main);
        ada.Passes(1);
        ada.Taps("Lobby_Main/Friends/Button");
        ada.Sees("No friends here yet");
    }

    private TestPlayer SignsIn(string name)
    {
        var player = _world.Player(name).Enters();
        player.Taps("Lobby_Bars/Settings");
        player.Taps("Lobby_Bars/Login");
        player.Taps("Menu_Logo/Facebook");
        player.Sees("waits here as a guest");
        player.Taps("SignIn_Popup/SignIn");
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(6);
        return player;
    }
}
