namespace Core;

/// <summary>A popup inside a scene that slides in and out.</summary>
public abstract class BasePopup(Canvas canvas) : Component
{
    public Canvas Canvas => canvas;
    public IPopupAnimator PopupAnimator { get; private set; } = null!;

    [Inject]
    public void Construct(IPopupAnimator popupAnimator) => PopupAnimator = popupAnimator;
}
