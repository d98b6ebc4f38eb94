namespace Client.Tests.Core.Network;

public class KnownServerTests
{
    /// <summary>What a player says to a server opens all that he has there.</summary>
    [Theory]
    [InlineData("its key", "its key", false, null)]
    [InlineData("its key", "another", true, "another")]
    // He waits for a server that was silent, and comes as its own player when it answers.
    [InlineData(null, "its key", false, "its key")]
    public void A_player_speaks_with_his_server_and_another_one_gets_its_own_player(string? known, string shown, bool isAsked, string? changesTo)
    {
        using var game = new GameLoop();
        string? changed = null;
        var server = new KnownServer(game, known, key => changed = key);
        Assert.Equal(known == shown, server.Trusts(shown));
        Assert.Equal(isAsked, server.IsAnother);
        game.Frame(0);
        Assert.Equal(isAsked ? null : changesTo, changed);
        server.TrustNewKey();
        Assert.Equal(changesTo, changed);
    }
}
