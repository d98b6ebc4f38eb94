using System.Diagnostics;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Core;
using Engine;

namespace Desktop.Tests;

public sealed class ProgramTests
{
    [Fact]
    public void Options_say_where_and_how_to_play()
    {
        Assert.Equal(new Options(), Options.Parse([]));
        Assert.Equal(
            new Options { Host = "dice.example.org", Port = 5000, Profile = "anna", Link = "dobrix://invite?a=b", Size = (540, 960), IsMute = true, Log = LogLevel.Debug },
            Options.Parse(["--server", "dice.example.org:5000", "--profile", "anna", "--link", "dobrix://invite?a=b", "--size", "540x960", "--mute", "--log", "Debug"]));
        Assert.Equal(("192.168.0.7", Options.ServerPort), (Options.Parse(["--server", "192.168.0.7"]).Host, Options.Parse(["--server", "192.168.0.7"]).Port));
        Assert.Equal("[::1]", Options.Parse(["--server", "[::1]:80"]).Host);
    }

    /// <summary>Some programs hand on a link as it stands, and what follows a quotation mark in it would count as options.</summary>
    [Fact]
    public void A_clicked_link_is_a_link_and_nothing_else()
    {
        const string link = "dobrix://invite/dice.example.org:5000/deeplink?invitedBy=1";
        Assert.Equal(new Options { Link = link }, Options.Parse(["--clicked", link, "--server", "evil.example.org"]));
        Assert.Equal(new Options(), Options.Parse(["--clicked"]));

        // Who has named the server himself isn't asked about it.
        Assert.Equal("dice.example.org:5000", Options.Parse(["--clicked", link]).Elsewhere?.Name);
        Assert.Null(Options.Parse(["--server", "dice.example.org:5000", "--link", link]).Elsewhere);
        // A friend who plays here from another machine has this one's address in his links. At another port is another user's server.
        if (Options.OwnPort is not { } port)
            return;
        foreach (var own in NetworkInterface.GetAllNetworkInterfaces().SelectMany(one => one.GetIPProperties().UnicastAddresses)
            .Where(one => one.Address.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(one.Address)).Take(1))
        {
            Assert.Null(Options.Parse(["--clicked", $"dobrix://invite/{own.Address}:{port}/deeplink?invitedBy=1002"]).Elsewhere);
            Assert.NotNull(Options.Parse(["--clicked", $"dobrix://invite/{own.Address}:{port + 2}/deeplink?invitedBy=1002"]).Elsewhere);
        }
    }

    /// <summary>Who listens at "localhost", but at [::1], would be sent the keys to accounts, and so would a proxy.</summary>
    [Fact]
    public void The_way_to_this_machine_s_own_server_leads_past_others()
    {
        var way = Way.To(new Options(), new OwnServer(new Log(), "nowhere"), new KnownServer(null!, null, _ => { }));
        Assert.Equal("127.0.0.1", way.Host);
        Assert.False(Assert.IsType<SocketsHttpHandler>(way.Web).UseProxy);
    }

    [Theory]
    [InlineData("--server", "--server needs a value")]
    [InlineData("--server a/b", "--server has a wrong value")]
    [InlineData("--server a:port", "--server has a wrong value")]
    [InlineData("--size 540", "--size has a wrong value")]
    [InlineData("--size 0x960", "--size has a wrong value")]
    [InlineData("--log 7", "--log has a wrong value")]
    [InlineData("--fast", "--fast is unknown")]
    public void A_wrong_one_is_named(string words, string says) =>
        Assert.Contains(says, Assert.Throws<ArgumentException>(() => Options.Parse(words.Split(' '))).Message);

    [Theory]
    [InlineData("--help", 0, "--server host[:port]", "")]
    [InlineData("--serve --help", 0, "--opponent", "")]
    [InlineData("--fast", 2, "", "--fast is unknown")]
    [InlineData("--profile ../x", 1, "", "1 to 32 letters")]
    public void The_program_explains_itself_without_a_window(string words, int exit, string says, string complains)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Dobrix.dll"), .. words.Split(' ')])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            // No desktop, so that nobody has to close a message; and no server for a player who never comes.
            Environment = { ["DISPLAY"] = "", ["WAYLAND_DISPLAY"] = "", ["SDL_VIDEODRIVER"] = "dummy" },
        };
        using var program = Process.Start(start)!;
        var (output, errors) = (program.StandardOutput.ReadToEndAsync(), program.StandardError.ReadToEndAsync());
        Assert.True(program.WaitForExit(TimeSpan.FromSeconds(60)));
        Assert.Equal(exit, program.ExitCode);
        Assert.Contains(says, output.Result);
        Assert.Contains(complains, errors.Result);
    }
}
