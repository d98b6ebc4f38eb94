using Core;
using Engine;

namespace Desktop.Tests;

public sealed class WayBackTests : IDisposable
{
    private readonly string _home = Directory.CreateTempSubdirectory("dobrix-").FullName;

    [Fact]
    public void Who_was_invited_is_asked_whether_he_goes_back_until_he_has_stayed_three_times_in_a_row()
    {
        var server = ServerAddress.Read("dice.example.org:5000")!;
        Assert.Null(WayBack.Of(new Options(), _home));
        foreach (var (goes, isAskedAgain) in new[] { (true, true), (false, true), (false, true), (true, true), (false, true), (false, true), (false, false), (true, true) })
        {
            WayBack.Remember(server, goes, new Options(), _home);
            Assert.Equal(isAskedAgain ? server : null, WayBack.Of(new Options(), _home));
        }
        Assert.Null(WayBack.Of(new Options { Link = "dobrix://invite" }, _home));
    }

    [Fact]
    public void Who_follows_a_link_while_he_plays_here_finds_his_way_back_the_next_time()
    {
        var (first, last) = (ServerAddress.Read("dice.example.org:5000"), ServerAddress.Read("dice.example.org:6000"));
        using (Profile.Open(_home))
        {
            WayBack.Remember(first!, isGoing: true, new Options(), _home);
            WayBack.Remember(last!, isGoing: true, new Options(), _home);
        }
        Assert.Equal(last, WayBack.Of(new Options(), _home));
        Assert.Null(WayBack.Of(new Options { Profile = "anna" }, _home));
    }

    public void Dispose() => Directory.Delete(_home, recursive: true);
}
