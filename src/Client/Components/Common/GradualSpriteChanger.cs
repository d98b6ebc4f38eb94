namespace Components.Common;

/// <summary>Lets one thing fade into another. Only what is wholly there takes touches.</summary>
public sealed class GradualSpriteChanger(Group first, Group second)
{
    /// <param name="value">1 shows the first, 0 the second.</param>
    public void SetValue(float value)
    {
        first.SetAlphaAndRaycast(value);
        second.SetAlphaAndRaycast(1 - value);
    }
}
