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

    /// <summary>He comes with the id by which a server knows him that he has met elsewhere. Whoever passes him on to it once mustn't hear that id later.</summary>
    [Fact]
    public void Where_a_server_was_met_that_is_known_from_elsewhere_no_other_is_taken()
    {
        using var game = new GameLoop();
        KnownServer.Meet(game.Prefs, "192.0.2.7:4530", "key");
        var changes = new List<string?>();
        var server = new KnownServer(game, "192.0.2.7:4530") { ChangesPlayer = changes.Add };
        Assert.True(server.Trusts("key"));
        Assert.False(server.Trusts("evil"));
        server.TrustNewKey();
        Assert.False(server.Trusts("evil"));
        // He comes again at once, as a new player.
        Assert.Null(Assert.Single(changes));
        Assert.False(KnownServer.IsKnown(game.Prefs, "192.0.2.7:4530"));
    }

    [Fact]
    public void A_server_that_knows_another_player_from_here_gets_him()
    {
        using var game = new GameLoop();
        var changes = new List<string?>();
        var server = new KnownServer(game, "192.0.2.7:4530") { KnowsAnother = key => key == "known", ChangesPlayer = changes.Add };
        Assert.False(server.Trusts("known"));
        game.Frame(0);
        Assert.Equal(["known"], changes);
        Assert.False(KnownServer.IsKnown(game.Prefs, "192.0.2.7:4530"));
        Assert.True(server.Trusts("new"));
    }
}
