namespace Client.Tests.Core.Network;

public class KnownServerTests
{
    [Fact]
    public void A_server_is_known_again_and_another_key_needs_the_players_word()
    {
        using var game = new GameLoop();
        var first = new KnownServer(game, "dice.example.org:4530");
        Assert.True(first.Trusts("old"));
        Assert.True(first.Trusts("old"));
        game.Frame(0);

        var later = new KnownServer(game, "dice.example.org:4530");
        Assert.False(later.Trusts("new"));
        Assert.True(later.IsAnother);
        Assert.True(later.Trusts("old"));
        Assert.False(later.IsAnother);

        Assert.False(later.Trusts("new"));
        later.TrustNewKey();
        Assert.False(later.IsAnother);
        game.Frame(0);
        Assert.True(new KnownServer(game, "dice.example.org:4530").Trusts("new"));
        Assert.True(new KnownServer(game, "another.example.org:4530").Trusts("third"));
    }
}
