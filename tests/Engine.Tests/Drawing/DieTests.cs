namespace Engine.Tests.Drawing;

public sealed class DieTests
{
    /// <summary>Sides of a die as its picture has them: 1 in front, 2 above, 3 at the right; opposite sides make 7.</summary>
    [Theory]
    [InlineData(1, 0, 0, 1)]
    [InlineData(2, 0, 1, 0)]
    [InlineData(3, 1, 0, 0)]
    [InlineData(4, -1, 0, 0)]
    [InlineData(5, 0, -1, 0)]
    [InlineData(6, 0, 0, -1)]
    public void A_resting_die_shows_its_value(int value, float x, float y, float z)
    {
        var side = new Vector3(x, y, z);
        Assert.Equal(1, Vector3.Transform(side, Die.Resting(value, 77, 0)).Z, 0.001f);
        var leaned = Vector3.Transform(side, Die.Resting(value, 77, 30));
        Assert.Equal(0.866f, leaned.Z, 0.001f);
        Assert.Equal(0.5f, leaned.Y, 0.001f);
    }
}
