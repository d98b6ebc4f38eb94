/*
 * Sets the alpha of a given group to 0.7 on press and back to 1 on release, unless the caller
 * passes other values; both changes come at once, without a tween.
 */
namespace GameUI;

/// <summary>Pales while it is pressed.</summary>
public sealed class ButtonGraphicController(Group canvasGroup, float normalAlpha = 1, float pressedAlpha = 0.7f) : Component, IPress
{
    public void Pressed(Pointer pointer) => canvasGroup.Alpha = pressedAlpha;
    public void Released(Pointer pointer) => canvasGroup.Alpha = normalAlpha;
}
