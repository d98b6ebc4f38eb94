namespace GameUI;

/// <summary>Where a die comes to rest: its place from the middle of the throwing area, and how it is turned there.</summary>
public readonly record struct LandingSlot(float X, float Y, float Angle);

/// <summary>
/// The ways in which thrown dice may lie: far enough from each other to be read and tapped, clear of the cup, and in
/// the order in which one reads, so that their numbers on the keyboard follow the eye.
/// </summary>
public sealed class RollPositionsProvider(Chance chance)
{
    /// <summary>By number of dice, from one.</summary>
    public static readonly IReadOnlyList<IReadOnlyList<IReadOnlyList<LandingSlot>>> RollCollections =
    [
        [
            [new(-10, 10, -14)],
            [new(-70, -20, 21)],
            [new(40, -50, -33)],
        ],
        [
            [new(-120, 30, -16), new(70, -40, 24)],
            [new(-60, 90, 32), new(20, -100, -12)],
            [new(-170, -40, 9), new(30, 20, -27)],
        ],
        [
            [new(-150, 80, -18), new(50, 40, 27), new(-50, -110, -6)],
            [new(-40, 110, 14), new(-170, -60, -29), new(60, -50, 36)],
            [new(-220, 30, 22), new(-40, 40, -11), new(90, -100, 17)],
        ],
        [
            [new(-140, 110, -22), new(50, 90, 15), new(-190, -80, 30), new(20, -90, -9)],
            [new(-40, 140, 26), new(-210, 30, -13), new(90, 20, -35), new(-50, -130, 8)],
            [new(-200, 100, 12), new(10, 120, -24), new(-90, -60, 34), new(100, -90, -16)],
        ],
        [
            [new(-180, 110, -17), new(20, 130, 29), new(120, -30, -8), new(-210, -80, 20), new(-40, -60, -31)],
            [new(-50, 140, 13), new(-220, 50, -26), new(110, 50, 35), new(-110, -130, -10), new(80, -130, 22)],
            [new(-200, 130, 31), new(0, 100, -12), new(-230, -50, -21), new(-50, -90, 16), new(130, -80, -34)],
        ],
        [
            [new(-140, 156, 4), new(50, 202, -22), new(160, 32, 28), new(-210, -34, -7), new(-20, -28, 36), new(100, -168, -15)],
            [new(-230, 130, -19), new(-50, 170, 25), new(120, 130, -10), new(-150, -50, 33), new(40, -30, -28), new(-40, -200, 9)],
            [new(-90, 190, -31), new(100, 160, 11), new(-230, 50, 23), new(-30, 10, -14), new(150, -30, 38), new(-110, -160, 6)],
            [new(-210, 170, 17), new(-10, 140, -25), new(160, 70, 13), new(-200, -20, -36), new(20, -60, 21), new(150, -170, -8)],
        ],
    ];

    /// <summary>The point above the rim at which thrown dice leave the cup.</summary>
    public Vector2 SeparationPoint { get; } = new(330, 250);

    /// <param name="diceCount">From 1 to 6.</param>
    public IReadOnlyList<LandingSlot> GetPositions(int diceCount) => chance.Pick(RollCollections[diceCount - 1]);
}
