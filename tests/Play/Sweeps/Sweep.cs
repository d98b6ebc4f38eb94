using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Play.Sweeps;

/// <summary>Tries one case, or as many as there is time for if SWEEP names the file that is to tell of them.</summary>
internal static class Sweep
{
    private static readonly Lock _writing = new();

    /// <param name="tries">Throws what is wrong.</param>
    /// <param name="usual">The case of an ordinary run.</param>
    public static void Over(Action<Case> tries, int usual, [CallerMemberName] string name = "")
    {
        var file = Environment.GetEnvironmentVariable("SWEEP");
        var (number, minutes) = (Value("SWEEP_FROM", usual), file == null ? 0 : Value("SWEEP_MINUTES", 5.0));
        var (tried, failed, last) = (0, 0, "");
        var watch = Stopwatch.StartNew();
        do
        {
            var (one, before) = (new Case(number++), watch.Elapsed);
            var fault = Fault(tries, one);
            var told = $"{(fault == null ? "ok  " : "FAIL")} {name} {one.Number}, {(watch.Elapsed - before).TotalSeconds:0.0} s: {one.Name}";
            if (fault != null || minutes == 0)
                told += $"\n  {fault}\n  {string.Join("\n  ", one.Story)}";
            if (file != null)
                lock (_writing)
                    File.AppendAllLines(file, [told]);
            (tried, failed, last) = (tried + 1, failed + (fault == null ? 0 : 1), fault == null ? last : told);
        }
        while (watch.Elapsed.TotalMinutes < minutes);
        Assert.True(failed == 0, $"{failed} of {tried} cases fail. {last}");
    }

    private static string? Fault(Action<Case> tries, Case one)
    {
        try
        {
            tries(one);
            return null;
        }
        catch (PlayException error)
        {
            return error.Message;
        }
        catch (Exception error)
        {
            return $"{error}";
        }
    }

    private static T Value<T>(string name, T usual) where T : IParsable<T> =>
        Environment.GetEnvironmentVariable(name) is not { } text ? usual
        : T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value
        : throw new ArgumentException($"{name} is '{text}', and must be a number{(usual is int ? " without a fraction" : "")}.");
}
