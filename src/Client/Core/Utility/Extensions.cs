namespace Core;

public static class Extensions
{
    /// <summary>Sets the opacity; only at 1 does the group take touches. What is that close to 1 counts as 1.</summary>
    public static void SetAlphaAndRaycast(this Group group, float alpha)
    {
        group.Alpha = MathF.Abs(alpha - 1) < 0.001f ? 1 : alpha;
        group.TakesInput = group.Alpha == 1;
    }
}
