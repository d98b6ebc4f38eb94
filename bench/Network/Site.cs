using System.Diagnostics;

namespace Bench.Network;

/// <summary>Three machines in one: a server and two players, each with a network of its own, and lines between them. Needs Linux and root.</summary>
internal sealed class Site : IDisposable
{
    private readonly string _name;
    private readonly List<Tunnel> _cards = [];
    private readonly List<Task> _lanes = [];
    private readonly List<string> _networks = [];

    /// <param name="number">Tells several at once apart.</param>
    public Site(int number, Weather weather)
    {
        _name = $"dobrix{number}";
        Add("s");
        for (var player = 1; player <= 2; player++)
        {
            Add($"{player}");
            var (near, far) = (Card("s", player, isServer: true), Card($"{player}", player, isServer: false));

            // Half a period apart, and a little.
            var shift = player * weather.CutEvery * 0.55;
            _lanes.Add(new Lane(near, far, weather, shift).Run());
            _lanes.Add(new Lane(far, near, weather, shift).Run());
        }
    }

    /// <summary>Under which a player finds the server.</summary>
    public static string ServerFor(int player) => $"10.77.{player}.1";

    /// <summary>Starts a program on one of the machines.</summary>
    /// <param name="machine">"s", "1" or "2".</param>
    public Process Start(string machine, string program, string folder, params string[] arguments)
    {
        var start = new ProcessStartInfo("ip", ["netns", "exec", _name + machine, program, .. arguments]) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["XDG_DATA_HOME"] = folder;
        return Process.Start(start)!;
    }

    public void Dispose()
    {
        _networks.ForEach(network => Ip($"netns del {network}"));
        Task.WaitAll([.. _lanes]);
        _cards.ForEach(card => card.Dispose());
    }

    private static void Ip(string arguments)
    {
        using var ip = Process.Start("ip", arguments);
        ip.WaitForExit();
        if (ip.ExitCode != 0)
            throw new InvalidOperationException($"\"ip {arguments}\" has failed.");
    }

    private void Add(string machine)
    {
        Ip($"netns add {_name}{machine}");
        _networks.Add(_name + machine);
        Ip($"-n {_name}{machine} link set lo up");
    }

    private Tunnel Card(string machine, int player, bool isServer)
    {
        var name = $"{_name}{machine}{player}";
        var card = new Tunnel(name);
        _cards.Add(card);
        var (own, other) = isServer ? (1, 2) : (2, 1);
        Ip($"link set {name} netns {_name}{machine}");
        Ip($"-n {_name}{machine} addr add 10.77.{player}.{own} peer 10.77.{player}.{other} dev {name}");
        Ip($"-n {_name}{machine} link set {name} up");
        return card;
    }
}
