using GameLogic;
using GameUI;
using Protocol;

namespace Client.Tests.Game.Views;

/// <summary>Dice on the felt, as the player sees them.</summary>
public sealed class ThrowTests : IDisposable
{
    private readonly TestTable _table = new(isSeen: true);
    private readonly List<string> _heard = [];
    private int _landed;

    public ThrowTests()
    {
        _table.Run(() => GameLoop.Current.Audio.Played.Subscribe(_heard.Add));
        _table.Hears<EndRollSignal>(() => _landed++);
    }

    public void Dispose() => _table.Dispose();

    private IReadOnlyList<DieView> Dice => _table.Get<ThrowArea>().DieViews;
    private IEnumerable<DieView> Lying => Dice.Where(die => die.FaceImage.Shown);

    [Theory]
    [InlineData("5", "DiceShake3", "DiceRoll3")]
    [InlineData("152", "DiceShake2", "DiceRoll2")]
    [InlineData("152346", "DiceShake1", "DiceRoll1")]
    public void A_throw_is_heard_by_the_number_of_dice_and_ends_once(string roll, string shake, string fall)
    {
        _heard.Clear();
        _table.Says(NetworkCodes.Game.RollResponse, (2, roll), (3, false));
        Assert.Equal(shake, Assert.Single(_heard));
        _table.Passes(0.7);
        Assert.Equal([shake, fall], _heard);
        Assert.Equal(0, _landed);

        _table.Passes(1);
        Assert.Equal(1, _landed);
        Assert.False(_table.Model.IsRolling);
        Assert.Equal(roll, string.Concat(Lying.Select(die => die.Value)));
        Assert.All(Lying, die => Assert.Equal((0, Vector2.One), (die.Height, die.Node.Scale)));
    }

    [Fact]
    public void Dice_whose_throw_nobody_saw_lie_there()
    {
        Snapshot("1552", setAside: 1);
        Assert.Equal(4, Lying.Count());
        Assert.All(Lying, die => Assert.True(die.Node.ActiveInTree && die.RestAngle != null));
        Assert.Equal(0, _landed);
    }

    [Fact]
    public void A_snapshot_ends_a_throw_in_the_air()
    {
        _table.Says(NetworkCodes.Game.RollResponse, (2, "234566"), (3, false));
        _table.Passes(0.9);
        Snapshot("234566");
        Assert.All(Lying, die => Assert.NotNull(die.RestAngle));
        Assert.False(_table.Model.IsRolling);

        _table.Picks(3);
        _table.Passes(2);
        Assert.True(_table.Model.Dice[3].IsUsed);
        Assert.All(Lying, die => Assert.NotNull(die.RestAngle));
    }

    [Fact]
    public void Wherever_dice_land_they_can_be_told_apart_and_none_lies_under_the_cup()
    {
        foreach (var (index, layouts) in RollPositionsProvider.RollCollections.Index())
            foreach (var slots in layouts)
            {
                Assert.Equal(index + 1, slots.Count);
                foreach (var (at, slot) in slots.Index())
                {
                    var place = new Vector2(slot.X, slot.Y);
                    Assert.InRange(MathF.Abs(slot.Angle), 0, 40);
                    Assert.True(GapToCup(place) > 52, $"{slot} lies under the cup.");
                    Assert.All(slots.Skip(at + 1), other => Assert.InRange(Vector2.Distance(place, new Vector2(other.X, other.Y)), 145, 999));
                }
            }
    }

    /// <summary>From a point of the felt to the cup's side, as it leans.</summary>
    private float GapToCup(Vector2 place)
    {
        var cup = _table.Get<ThrowArea>().Cup;
        var (sin, cos) = MathF.SinCos(-cup.LocalRotation * MathF.PI / 180);
        var from = place - cup.DefaultPosition;
        var (x, y) = (MathF.Abs(from.X * cos - from.Y * sin), from.X * sin + from.Y * cos);
        var height = Math.Clamp(y, -205, 15);
        return Vector2.Distance(new Vector2(x, y), new Vector2(98 + height * 0.11f, height));
    }

    private void Snapshot(string roll, params byte[] setAside) => _table.Says(12,
    [
        (0, 1), (1, 0), (2, 20), (3, new int[][] { [0], [0] }), (4, new short[][] { [0], [0] }),
        (5, roll.Select(value => (byte)(value - '0')).ToArray()), (6, setAside), (7, Array.Empty<byte[]>()), (9, (byte)2),
    ]);
}
