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
        var meetings = 0;
        var server = new KnownServer(game, known, key => changed = key) { Meets = () => meetings++ };
        Assert.Equal(known == shown, server.Trusts(shown));
        Assert.Equal(known == shown, server.Trusts(shown));
        Assert.Equal(known == shown ? 1 : 0, meetings);
        Assert.Equal(isAsked, server.IsAnother);
        game.Frame(0);
        Assert.Equal(isAsked ? null : changesTo, changed);
        server.TrustNewKey();
        Assert.Equal(changesTo, changed);
    }

    /// <summary>Servers at home change their addresses, and each may have another one's tomorrow.</summary>
    [Fact]
    public void Where_a_server_stands_that_a_player_from_here_has_met_he_comes_without_a_question()
    {
        using var game = new GameLoop();
        var changes = new List<string>();
        var server = new KnownServer(game, "its key", changes.Add) { IsMet = key => key == "met" };
        Assert.False(server.Trusts("strange"));
        Assert.False(server.Trusts("met"));
        game.Frame(0);
        Assert.Equal(["met"], changes);
    }
}
