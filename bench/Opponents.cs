using System.Diagnostics;
using Server.Settings;

namespace Bench;

/// <summary>
/// How often people of different skill win against the server's opponents, beside the figures that the economy was
/// made with.
/// </summary>
internal static class Opponents
{
    private const int Matches = 20_000;

    private static readonly OpponentSettings.Strength _careful = new("best", [300, 300, 300, 300, 300, 300], 0, false, 0);

    public static int Run()
    {
        var settings = ServerSettings.Read(SettingsFolder.Default);
        var strengths = settings.Opponents.Strengths;
        (string Name, OpponentSettings.Strength Strength, string Expected)[] people =
        [
            ("careful", _careful, "56 / 71, 40 / 48, 30 / 33"),
            ("sensible", strengths[OpponentSettings.Normal] with { Slip = 0 }, "67 / 81, 52 / 62, 43 / 48"),
            ("practised", strengths[OpponentSettings.Hard], "73 / 85, 59 / 68, 50 / 55"),
        ];
        string[] opponents = [OpponentSettings.Easy, OpponentSettings.Normal, OpponentSettings.Hard];

        Console.WriteLine($"Duels won in %, without / with three power dice, {Matches:N0} each, against {string.Join(", ", opponents)}:");
        var clock = Stopwatch.StartNew();
        foreach (var (name, strength, expected) in people)
        {
            var won = opponents.AsParallel().AsOrdered().Select(opponent =>
                $"{Share(settings, opponent, strength, 0):0.0} / {Share(settings, opponent, strength, 3):0.0}");
            Console.WriteLine($"{name,-10} {string.Join(", ", won)}   expected {expected}");
        }

        Console.WriteLine($"{Matches * 18 / clock.Elapsed.TotalSeconds:N0} duels a second");
        return 0;
    }

    private static double Share(ServerSettings settings, string opponent, OpponentSettings.Strength person, int powerDice)
    {
        var strength = settings.Opponents.Strengths[opponent];
        var always = settings with
        {
            Opponents = settings.Opponents with { Strengths = settings.Opponents.Strengths.ToDictionary(one => one.Key, _ => strength) },
        };
        var duel = new SimulatedDuel(always, seed: powerDice);
        while (duel.Played < Matches)
        {
            duel.Begin(person, powerDice);
            duel.Finish();
        }

        return duel.Won * 100.0 / duel.Played;
    }
}
