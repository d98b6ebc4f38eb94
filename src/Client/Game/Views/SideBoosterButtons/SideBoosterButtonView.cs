using GameLogic;

namespace GameUI;

/// <summary>A power die at the table's edge. It slides out of sight when it can't help any more.</summary>
public sealed class SideBoosterButtonView
{
    private readonly AnimationSettingsWithValue<float> _showTransitionSettings;
    private readonly AnimationSettingsWithValue<float> _hideTransitionSettings;
    private readonly Node _rectTransform;
    private readonly Group _group;
    private readonly PushButton _button;
    private bool? _visible;
    private Tween? _running;

    /// <param name="node">140 x 140, at its place when shown.</param>
    /// <param name="hiddenAt">Horizontal place when hidden.</param>
    public SideBoosterButtonView(Node node, string picture, float hiddenAt, Key shortcut)
    {
        _rectTransform = node;
        _showTransitionSettings = new AnimationSettingsWithValue<float>(0, 0.3f, node.Anchored.X, Ease.OutBack);
        _hideTransitionSettings = new AnimationSettingsWithValue<float>(0, 0.2f, hiddenAt, Ease.InCubic);
        _group = node.Add<Group>();
        _button = node.Add(new PushButton(Ramp.Purple, radius: 42)).With(picture);
        _button.Button.Shortcut = shortcut;
        _button.Icon.Node.Scale = new Vector2(1.3f);
        _button.Face.Child("Price").Fasten(Anchors.Bottom, 0, -10, 96, 44).PowerDicePrice();
        node.Anchored = node.Anchored with { X = hiddenAt };
        _group.Alpha = 0;
    }

    public Observable<Unit> OnClickAsObservable => _button.Clicks;

    /// <summary>The mouse rests on it.</summary>
    public bool IsPointedAt => _visible == true && _button.Button.Look.Value == ButtonLook.Hovered;

    public void SetPowerDiceButtonState(PowerDiceButtonState state)
    {
        SetGrayscale(state != PowerDiceButtonState.Interactive);
        TransitionTween(state != PowerDiceButtonState.Hidden);
    }

    public void SetGrayscale(bool isGrey) => _button.IsGrey = isGrey;

    /// <returns>Nothing where it stands there, or is gone, already.</returns>
    public Tween? TransitionTween(bool show)
    {
        if (_visible == show)
            return null;
        _visible = show;
        _running?.Stop();
        var (to, from) = show ? (_showTransitionSettings, _hideTransitionSettings) : (_hideTransitionSettings, _showTransitionSettings);
        return _running = new Timeline()
            .At(to.Start, _rectTransform.MoveToX(to.Value, to.Duration).FromLater(from.Value).Ease(to.Curve))
            // Beside the page a wide window shows what has slid away.
            .With(_group.FadeTo(show ? 1 : 0, to.Duration))
            .On(_rectTransform);
    }
}
