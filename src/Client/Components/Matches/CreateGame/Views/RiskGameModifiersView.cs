namespace Components.CreateGame;

/// <summary>How a risk match is played: how many times the entry it pays, for which score, and with or without power dice.</summary>
public sealed class RiskGameModifiersView : Component
{
    private const int Slots = 4;
    private const float Gap = 16;

    private readonly MultiplierButtonView[] _multiplierViews = new MultiplierButtonView[Slots];

    public IReadOnlyList<MultiplierButtonView> Multipliers => _multiplierViews;
    public PowerDiceButtonView OffPowerButton { get; private set; } = null!;
    public PowerDiceButtonView OnPowerButton { get; private set; } = null!;

    protected override void Joined()
    {
        Node.Panel(CreationPlates.Panel);
        var width = (Node.Size.X - 2 * 24 - (Slots - 1) * Gap) / Slots;
        for (var i = 0; i < Slots; i++)
            _multiplierViews[i] = Node.Child($"Multiplier{i}").Place(24 + i * (width + Gap), 22, width, 150).Add<MultiplierButtonView>();
        width = (Node.Size.X - 2 * 24 - Gap) / 2;
        OffPowerButton = Node.Child("WithoutPowerDice").Place(24, 200, width, 84).Add(new PowerDiceButtonView(PowerDiceSwitchType.Off, Captions.Creation.DiceOff));
        OnPowerButton = Node.Child("WithPowerDice").Place(24 + width + Gap, 200, width, 84).Add(new PowerDiceButtonView(PowerDiceSwitchType.On, Captions.Creation.DiceOn));
    }
}

/// <summary>One multiplier with the score that it takes.</summary>
public sealed class MultiplierButtonView : Component
{
    private PushButton _mainButton = null!;
    private Label _multiplier = null!;
    private Label _scoreLabel = null!;

    public event Action? MultiplierClicked;

    public ILockViewComponent Lock { get; private set; } = null!;

    public void UpdateView(float coefficient, bool selected, bool extra)
    {
        _multiplier.Plain = $"{coefficient}X";
        ChangeSelection(selected, extra);
    }

    public void ChangeSelection(bool selected, bool extra)
    {
        var ramp = selected ? extra ? Ramp.Coral : Ramp.Gold : extra ? CreationPlates.Wine : Ramp.Dark;
        _mainButton.Ramp = ramp;
        _multiplier.Style = ramp.Text(_multiplier.Size);
        _scoreLabel.Style = ramp.Text(_scoreLabel.Size);
    }

    public void UpdateScore(int score) => _scoreLabel.Term(Captions.Points, score);

    protected override void Joined()
    {
        _mainButton = Node.PushButton(Ramp.Dark, "", 0).Sounding(Sounds.ButtonPlasticClick);
        _mainButton.Clicked += () => MultiplierClicked?.Invoke();
        _multiplier = _mainButton.Face.Child("Multiplier").Fill(10, 8, 10, 62).Label("", Ramp.Dark.Text(62));
        var score = _mainButton.Face.Child("Score").Fill(10, 84, 10, 16);
        _scoreLabel = score.Label("", Ramp.Dark.Text(32));

        var cover = Node.Child("Lock").Fill();
        cover.Panel(Plates.Shade(44));
        Lock = cover.Lock(
            cover.Child("Padlock").Fasten(Anchors.TopRight, -34, -30, 90, 90), cover.Child("Level").Fill(14, 74, 14, 8), Letters.HeadingOnDark.Sized(26), active: score.Add<Group>());
    }
}

/// <summary>One of the two answers to whether power dice are allowed.</summary>
public sealed class PowerDiceButtonView(PowerDiceSwitchType powerDiceSwitchType, string caption) : Component
{
    private PushButton _mainButton = null!;

    public event Action<PowerDiceSwitchType>? PowerDiceClicked;

    public void UpdateView(bool selected) => _mainButton.Ramp = selected ? Ramp.Purple : Ramp.Dark;

    protected override void Joined()
    {
        _mainButton = Node.PushButton(Ramp.Dark, caption, 38).Sounding(Sounds.ButtonPlasticClick);
        if (powerDiceSwitchType == PowerDiceSwitchType.On)
            _mainButton.With(Art.Icons.PowerDie);
        _mainButton.Clicked += () => PowerDiceClicked?.Invoke(powerDiceSwitchType);
    }
}
