namespace Components.Common;

/// <summary>A setting that is on or off, in the looks of a toggle.</summary>
public sealed class SwitchComponent : Component
{
    private Toggle _toggle = null!;

    public bool SwitcherState
    {
        get => SwitcherStateReactive.Value;
        set => SwitcherStateReactive.Value = value;
    }

    /// <summary>Also what the player switches.</summary>
    public Live<bool> SwitcherStateReactive => _toggle.IsOnNow;

    /// <summary>Shows a setting and lets the player change it.</summary>
    public IDisposable Joins(Live<bool> setting, Action<bool> set) => Disposable.Combine(
        setting.Subscribe(on => SwitcherState = on),
        SwitcherStateReactive.Subscribe(set));

    protected override void Joined() => _toggle = Node.Add<Toggle>();
}
