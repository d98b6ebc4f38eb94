namespace Engine;

/// <summary>Leads one value, read and written through two functions, to its end.</summary>
public sealed class ValueTween<T> : Tween
{
    private readonly Func<T> _get;
    private readonly Action<T> _set;
    private readonly Func<T, T, float, T> _mix;
    private readonly Func<T, T>? _aim;
    private T _to;
    private T _from = default!;
    private bool _hasFrom;

    /// <param name="aim">Where the end depends on the value it begins from.</param>
    internal ValueTween(Func<T> get, Action<T> set, T to, double seconds, Func<T, T, float, T> mix, Func<T, T>? aim = null)
    {
        (_get, _set, _to, _mix, _aim, Length) = (get, set, to, mix, aim, Math.Max(0, seconds));
    }

    public override double Length { get; }

    /// <summary>Begins from this value, which is written at once.</summary>
    public ValueTween<T> From(T value)
    {
        _set(value);
        return FromLater(value);
    }

    /// <summary>Begins from this value, which is written when the tween's time comes.</summary>
    public ValueTween<T> FromLater(T value)
    {
        _from = value;
        _hasFrom = true;
        return this;
    }

    protected override void Begin()
    {
        if (!_hasFrom)
            _from = _get();
        if (_aim != null)
            _to = _aim(_from);
    }

    protected override void Show(double at, double before, bool steps)
    {
        var share = Length <= 0 ? 1 : (float)(at / Length);
        _set(share == 1 ? _to : share == 0 ? _from : _mix(_from, _to, share));
    }
}

/// <summary>Adds a change bit by bit, so that several may run on one value together.</summary>
public sealed class AddingTween(Action<Vector2> add, Vector2 by, double seconds) : Tween
{
    private Vector2 _added;

    public override double Length { get; } = Math.Max(0, seconds);

    protected override void Begin() => _added = Vector2.Zero;

    protected override void Show(double at, double before, bool steps)
    {
        var wanted = by * (Length <= 0 ? 1 : (float)(at / Length));
        add(wanted - _added);
        _added = wanted;
    }
}
