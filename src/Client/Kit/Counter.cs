namespace Kit;

/// <summary>A balance: its picture over the left end, the amount, and a green plus where more can be had.</summary>
public sealed class Counter(string picture, bool canBuy) : Component
{
    private Button _button = null!;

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

    private void Arrange()
    {
        var height = Node.Size.Y;
        Node.Hit = Plus.Node.Active = canBuy;
        Label.Node.Fill(left: height, right: canBuy ? height * 0.96f : 20);
    }
}
