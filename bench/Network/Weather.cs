namespace Bench.Network;

/// <summary>What a line between two machines does to what is sent over it.</summary>
/// <param name="Delay">Milliseconds for each way.</param>
/// <param name="Wavers">By so many milliseconds more, at random.</param>
/// <param name="Loss">Share of the packets that get lost.</param>
/// <param name="Kilobits">That pass in a second.</param>
/// <param name="CutEvery">Seconds from the beginning of an outage to that of the next one.</param>
/// <param name="CutFor">Seconds in which nothing passes.</param>
internal sealed record Weather(
    string Name, double Delay, double Wavers = 0, double Loss = 0, int Kilobits = 100_000, double CutEvery = 0, double CutFor = 0)
{
    public static IReadOnlyList<Weather> All { get; } =
    [
        new("next door", Delay: 10, Wavers: 3),
        new("another country", Delay: 75, Wavers: 20, Loss: 0.01),
        new("the other side of the world", Delay: 250, Wavers: 60, Loss: 0.01),
        new("by satellite", Delay: 500, Wavers: 50, Loss: 0.02),
        new("bad reception", Delay: 60, Wavers: 90, Loss: 0.06),
        new("a narrow line", Delay: 80, Loss: 0.005, Kilobits: 64),
        new("cut for 4 s", Delay: 40, Wavers: 10, CutEvery: 25, CutFor: 4),
        new("cut for 12 s", Delay: 40, Wavers: 10, CutEvery: 50, CutFor: 12),
        new("cut for 20 s", Delay: 40, Wavers: 10, CutEvery: 90, CutFor: 20),
    ];

    /// <param name="time">Seconds since the line was laid.</param>
    /// <param name="shift">Lets not everybody lose his line at once.</param>
    public bool IsCut(double time, double shift) => CutEvery > 0 && (time + shift) % CutEvery > CutEvery - CutFor;
}
