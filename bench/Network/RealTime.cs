using System.Diagnostics;
using Desktop;
using Protocol.Wire;

namespace Bench.Network;

/// <summary>A player whose server is far away, and whose time goes by itself.</summary>
internal sealed class RealTime(string server) : Surroundings
{
    private const double Step = 1 / 30.0;

    private readonly Stopwatch _clock = Stopwatch.StartNew();
    private double _last;

    public override double Now => _clock.Elapsed.TotalSeconds;

    public override DateTimeOffset Today => DateTimeOffset.UtcNow;

    public override ClientOptions OptionsFor(GameLoop game)
    {
        var options = Options.Parse(["--server", server]);
        var key = ServerProof.KeyOf(options.Host!, options.Port, CancellationToken.None).GetAwaiter().GetResult();
        return Way.To(options, new OwnServer(game.Log, ""), new KnownServer(game, key, _ => { }));
    }

    public override void Passes(double seconds)
    {
        for (var end = Now + seconds; Now < end;)
            Frame();
    }

    public override void Frame()
    {
        if (_last + Step - Now is > 0 and var early)
            Thread.Sleep(TimeSpan.FromSeconds(early));
        var now = Now;
        MovePlayers(Math.Min(now - _last, Clock.LongestStep));
        _last = now;
        CheckPlayers();
    }
}
