namespace Components.Common;

/// <summary>Lets anything that can be pressed shrink under the finger: cards, slots, pictures. The kit's own buttons do it already.</summary>
public sealed class AnimatedButton : Component
{
    private Tween? _scale;

    /// <summary>What shrinks; the whole node, if not given.</summary>
    public Node? ControllableObject { get; init; }
    public double ScaleTime { get; init; } = 0.05;
    public Ease Easing { get; init; } = Ease.OutQuad;
    public float ScaleDefault { get; private set; } = 1;
    public float ScaleModifier { get; private set; } = 0.9f;

    public Button Button { get; private set; } = null!;

    public void SetDefaultScale(float scale) => ScaleDefault = scale;
    public void SetModifiedScale(float scale) => ScaleModifier = scale;

    protected override void Joined() => Button = Node.Get<Button>() ?? Node.Add<Button>();

    protected override void Wake() => Button.Look.Skip(1).Subscribe(look =>
    {
        if (look == ButtonLook.Disabled)
            return;
        _scale?.Stop();
        _scale = (ControllableObject ?? Node).ScaleTo(look == ButtonLook.Pressed ? ScaleModifier : ScaleDefault, ScaleTime).Ease(Easing);
    }).RegisterTo(Life);
}
