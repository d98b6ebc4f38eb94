using System.Text.Json;

namespace Bench.Network;

/// <summary>Whole duels between players who are far from their server, some at a time, with the built program as the server.</summary>
internal static class Trial
{
    public static int Run()
    {
        if (!File.Exists("/dev/net/tun") || Environment.UserName != "root")
        {
            Console.Error.WriteLine("This needs Linux, root and /dev/net/tun: it makes networks of its own.");
            return 1;
        }

        Console.WriteLine($"{"",-28} {"scores",12} {"turns lost",11} {"broken lines",13} {"answers after",14} {"at the latest",14} {"minutes",8}");
        var areWell = new bool[Weather.All.Count];
        Parallel.For(0, areWell.Length, new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) }, number =>
            areWell[number] = Play(Weather.All[number], number));
        return areWell.All(isWell => isWell) ? 0 : 1;
    }

    /// <returns>Whether both saw the same, and the network took no turn from them.</returns>
    private static bool Play(Weather weather, int number)
    {
        var folder = Directory.CreateTempSubdirectory("dobrix-network-");
        using var site = new Site(number, weather);
        using var server = site.Start("s", Path.Combine(AppContext.BaseDirectory, "Dobrix"), folder.FullName, "--serve", "4530", "--opponent", "off");
        try
        {
            server.OutputDataReceived += (_, _) => { };
            server.BeginOutputReadLine();
            server.BeginErrorReadLine();
            Thread.Sleep(3000);
            var players = new[] { 1, 2 }.Select(player => Task.Run(() => Play(site, player, folder.FullName))).ToArray();
            var (one, other) = (players[0].GetAwaiter().GetResult(), players[1].GetAwaiter().GetResult());
            var isSame = (one.Own, one.Other) == (other.Other, other.Own);
            Console.WriteLine(
                $"{weather.Name,-28} {(isSame ? $"{one.Own} : {one.Other}" : "DIFFER"),12} {$"{one.LostTurns + other.LostTurns} of {one.Turns + other.Turns}",11} {one.Breaks + other.Breaks,13} "
                + $"{(one.Wait + other.Wait) / 2,11:0} ms {Math.Max(one.LongestWait, other.LongestWait),11:0} ms {one.Minutes,8:0.0}");
            return isSame && one.LostTurns + other.LostTurns == 0;
        }
        catch (PlayException error)
        {
            Console.WriteLine($"{weather.Name,-28} FAILED: {error.Message}");
            return false;
        }
        finally
        {
            server.Kill(entireProcessTree: true);
            server.WaitForExit();
            folder.Delete(recursive: true);
        }
    }

    private static Played Play(Site site, int player, string folder)
    {
        using var program = site.Start($"{player}", Environment.ProcessPath!, folder, "player", $"{Site.ServerFor(player)}:4530", Path.Combine(folder, $"player{player}"));
        var complaint = program.StandardError.ReadToEndAsync();
        var said = program.StandardOutput.ReadToEnd();
        program.WaitForExit();
        return program.ExitCode == 0
            ? JsonSerializer.Deserialize<Played>(said.TrimEnd().Split('\n')[^1])!
            : throw new PlayException($"Player {player}: {complaint.GetAwaiter().GetResult()}");
    }
}
