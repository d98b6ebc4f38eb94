namespace GameUI;

/// <summary>Effects on the face of a button.</summary>
public static class ButtonEffects
{
    /// <summary>The glint of a button that waits to be pressed.</summary>
    public static Shine AddShine(this PushButton button) => FaceOf(button).Add(new Shine { Pause = 3.3 });

    private static Node FaceOf(PushButton button) => button.Face.Parent!;
}
