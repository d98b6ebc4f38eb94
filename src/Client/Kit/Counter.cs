namespace Kit;

/// <summary>A balance: its picture over the left end, the amount, and a green plus where more can be had.</summary>
public sealed class Counter(string picture, bool canBuy) : Component
{
    private const double CountTime = 0.6;

    /// <summary>A balance is told just before the chest or the popup that shows what was in it.</summary>
    private const double Pause = 0.2;

    private static readonly Ease _swell = new(t => MathF.Sin(t * MathF.PI));

    private Button _button = null!;
    private long _amount;
    private long _seen;
    private long _countedFrom;
    private bool _isHeld;
    private Tween? _count;

    public Image Icon { get; private set; } = null!;
    public Label Label { get; private set; } = null!;
    public PushButton Plus { get; private set; } = null!;

    /// <summary>Without its plus it can't be pressed, and the amount stands in the middle.</summary>
    public bool CanBuy
    {
        get => canBuy;
        set
        {
            canBuy = value;
            Arrange();
        }
    }

    /// <summary>What has come is counted up before the player's eyes; what has gone is gone at once.</summary>
    public long Amount
    {
        set
        {
            _amount = value;
            if (value < _seen || _seen == 0)
                Show(value);
            else if (Node.IsSeen)
                CatchUp(Pause);
        }
    }

    /// <summary>What comes isn't counted yet: something lies before it that tells of it first.</summary>
    public bool IsHeld
    {
        set
        {
            _isHeld = value;
            if (value && _seen == _countedFrom)
                _count?.Stop();
            else if (Node.IsSeen)
                CatchUp();
        }
    }

    /// <summary>Counts what came while it was out of sight.</summary>
    /// <param name="delay">Seconds until the eye is there.</param>
    public void CatchUp(double delay = 0)
    {
        if (_seen == _amount || _isHeld)
            return;
        _count?.Stop();
        _countedFrom = _seen;
        _count = new Timeline()
            .At(delay, Tweening.Of(Node, () => _seen, Write, _amount, CountTime))
            .At(delay, Icon.Node.ScaleTo(1.2f, CountTime / 2).FromLater(Vector2.One).Ease(_swell))
            .On(Node);
    }

    public event Action? Clicked
    {
        add => Plus.Clicked += value;
        remove => Plus.Clicked -= value;
    }

    protected override void Joined()
    {
        var height = Node.Size.Y;
        Node.Panel(Plates.Pill);
        _button = Node.Add<Button>();
        Icon = Node.Child("Icon").Fasten(Anchors.Left, height * 0.35f, 0, height * 1.26f, height * 1.26f).Picture(picture);
        Label = Node.Child("Amount").Label("0", Letters.NumberOnDark);
        Plus = Node.Child("Plus").Fasten(Anchors.Right, -height * 0.42f, 3, 58, 54).Add(new PushButton(Ramp.Green, radius: 17)).With(Art.Icons.Plus);
        _button.Clicked += Plus.Button.Press;
        Arrange();
    }

    private void Show(long amount)
    {
        _count?.Stop(StopAt.End);
        Write(amount);
    }

    private void Write(long amount)
    {
        _seen = amount;
        Label.Number(amount);
    }

    private void Arrange()
    {
        var height = Node.Size.Y;
        Node.Hit = Plus.Node.Active = canBuy;
        Label.Node.Fill(left: height, right: canBuy ? height * 0.96f : 20);
    }
}
