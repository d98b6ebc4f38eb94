namespace Play;

public sealed class StartTests
{
    [Fact]
    public void A_new_player_finds_the_login_screen()
    {
        using var player = TestPlayer.Start();
        player.Waits(SceneNames.LoginScreen);
        player.Sees("Connecting");
        player.Picture("start.png");
    }
}
