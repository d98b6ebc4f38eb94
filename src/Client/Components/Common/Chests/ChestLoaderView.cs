namespace Components.Common;

/// <summary>Darkens a chest and lets a spinner turn over it.</summary>
public sealed class ChestLoaderView(Image fade, LoaderAnimator loaderAnimator) : Component
{
    public void SetLoaderActive(bool isActive)
    {
        fade.Shown = isActive;
        loaderAnimator.Node.Active = isActive;
        if (isActive)
            loaderAnimator.StartAnimation();
        else
            loaderAnimator.StopAnimation();
    }
}
