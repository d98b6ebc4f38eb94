namespace Components.Common;

/// <summary>A tab at the top of a screen. The one that is open can't be pressed.</summary>
public sealed class TopNavigationButtonView : Component
{
    private readonly Button _button;
    private readonly Label _label;
    private readonly Image _selector;

    public TopNavigationButtonView(Button button, Label label, Image selector)
    {
        (_button, _label, _selector) = (button, label, selector);
        button.Clicked += () => OnClicked?.Invoke();
    }

    public event Action? OnClicked;

    public Colour ActiveColour { get; init; } = Colour.White;
    public Colour InactiveColour { get; init; } = Ink.Lilac;

    public void SetState(bool isActive)
    {
        _selector.Shown = isActive;
        _button.Interactable = !isActive;
        _label.Colour = isActive ? ActiveColour : InactiveColour;
    }
}
