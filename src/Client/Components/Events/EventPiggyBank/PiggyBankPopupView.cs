using Protocol.Lobby;

namespace Components.Events.PiggyBank;

/// <summary>The pig, what is in it, and the button that breaks it.</summary>
public sealed class PiggyBankPopupView
{
    public const float Height = 1176;

    private const float HeightWhenBroken = 940;
    private const double Filling = 1;
    private const float Lean = 0.9f;
    private const float Fat = 1.1f;
    private const int MostFlyingDice = 8;

    private Tween? _filling;
    private PiggyBankState _state = new(0, 0, 0, 0, 0, "", false);
    private bool _isRipe;

    public required Node Popup { get; init; }
    public required Puppet Pig { get; init; }
    public required Bar Bar { get; init; }
    public required Node Notch { get; init; }
    public required Node Counter { get; init; }
    public required Label CurrentLabel { get; init; }
    public required Label MinLabel { get; init; }
    public required Label MaxLabel { get; init; }
    public required Label Description { get; init; }
    public required PushButton CloseButton { get; init; }
    public required PushButton InfoButton { get; init; }
    public required PushButton PurchaseButton { get; init; }
    public required TimerView Timer { get; init; }

    /// <summary>What is shown in place of bar and button when the pig is broken.</summary>
    public required Node PurchasedContent { get; init; }

    /// <summary>Light and stars round what is left of it.</summary>
    public required Node Gold { get; init; }
    public required Node Sparkle { get; init; }

    /// <summary>How many dice more there are in it than the same money buys in the shop: that many are at the mark.</summary>
    public required Badge MoreThanInShop { get; init; }

    /// <summary>Where dice fly that come out of the broken pig.</summary>
    public required Node Dice { get; init; }

    private float Share => _state.MaxDice > 0 ? Math.Clamp((float)_state.Dice / _state.MaxDice, 0, 1) : 0;
    private bool CanBeBought => _state.MaxDice > 0 && _state.Dice >= _state.MinDice && !_state.IsPurchased && _state.ProductId.Length > 0;

    /// <param name="price">Null when the store doesn't sell it now.</param>
    public void Setup(PiggyBankState state, string? price)
    {
        _state = price == null ? state with { ProductId = "" } : state;
        MinLabel.Number(state.MinDice);
        MaxLabel.Number(state.MaxDice);
        Notch.Active = MinLabel.Node.Active = state.MaxDice > 0;
        Place(Notch, state.MaxDice > 0 ? (float)state.MinDice / state.MaxDice : 0);
        Place(MinLabel.Node, state.MaxDice > 0 ? (float)state.MinDice / state.MaxDice : 0);
        if (price == null)
            PurchaseButton.Label.Term(Captions.PiggyBank.Break);
        else
            PurchaseButton.Label.Term(Captions.PiggyBank.BreakFor, price);
        if (_state.MaxDice > 0 && state.Dice >= state.MaxDice)
            Description.Term(Captions.PiggyBank.Full);
        else if (CanBeBought)
            Description.Term(Captions.PiggyBank.Step3);
        else
            Description.Term(Captions.PiggyBank.Turns, state.TurnsPerDie);
        MoreThanInShop.Text = CanBeBought && state.Dice > state.MinDice ? $"+{100 * (state.Dice - state.MinDice) / state.MinDice}%" : "";
        PurchasedContent.Active = state.IsPurchased;
        Popup.SizeDelta = Popup.SizeDelta with { Y = state.IsPurchased ? HeightWhenBroken : Height };
        Description.Node.Active = Bar.Node.Active = PurchaseButton.Node.Active = !state.IsPurchased;
        Gold.Active = Sparkle.Active = state.IsPurchased;
        if (state.IsPurchased)
            Pig.Rest(Figures.Pig.Burst);
        Show(0);
    }

    /// <summary>A coin falls into the pig, and it swells to what is in it.</summary>
    public void Fill()
    {
        if (_state.Dice == 0)
        {
            Show(0);
            return;
        }
        Pig.Play(Figures.Pig.Fill, ended: Rest);
        _filling = Tweening.Of(Popup, () => 0f, Show, 1, Filling).Delay(0.42).Ease(Ease.OutCubic);
    }

    /// <summary>The pig trembles, bursts, and the dice fly out of it.</summary>
    public async Task Break(ISoundPlayer sounds, Clock clock, CancellationToken token)
    {
        _filling?.Stop(StopAt.End);
        _state = _state with { IsPurchased = true };
        PurchaseButton.Busy = PurchaseButton.Interactable = false;
        Pig.Play(Figures.Pig.Break);
        await clock.Seconds(1, token);
        sounds.Play(Sounds.RewardCollect);
        Popup.Shake(0.3, new Vector2(10), swings: 8);
        for (var i = 0; i < Math.Min(_state.Dice, MostFlyingDice); i++)
            Fly(i);
        _filling = Tweening.Of(Popup, () => 1f, Show, 0, 0.6).Ease(Ease.OutQuad);
        await clock.Seconds(0.95, token);
    }

    private void Fly(int index)
    {
        var angle = float.Pi * (0.12f + 0.76f * index / (MostFlyingDice - 1));
        var die = Dice.Child($"Die{index}").Centre(110, 110);
        var picture = die.Picture(Art.Icons.PowerDie);
        new Timeline()
            .At(0.05 * index, die.MoveTo(new Vector2(MathF.Cos(angle) * 620, MathF.Sin(angle) * 760), 0.55).Ease(Ease.OutQuad))
            .At(0.05 * index, die.TurnBy(index % 2 == 0 ? 200 : -200, 0.55))
            .At(0.05 * index + 0.4, picture.FadeTo(0, 0.15))
            .On(die);
    }

    /// <summary>Bar, count and pig on their way from empty to what is in the bank.</summary>
    private void Show(float way)
    {
        var share = Share * way;
        Bar.Progress = share;
        Place(Counter, share);
        CurrentLabel.Number((int)MathF.Round(_state.Dice * way));
        Pig.Node.Scale = new Vector2(float.Lerp(Lean, Fat, share));
        var isRipe = CanBeBought && (way >= 1 || _state.Dice * way >= _state.MinDice);
        if (isRipe && !_isRipe && way > 0)
        {
            Notch.ScaleTo(1, 0.3).From(new Vector2(1.3f)).Ease(Ease.OutBack);
            PurchaseButton.Face.Parent!.Get<Shine>()?.Play();
        }
        _isRipe = isRipe;
        PurchaseButton.Interactable = isRipe;
    }

    private void Rest() => Pig.Play(CanBeBought ? Figures.Pig.Full : Figures.Pig.Idle, loop: true);

    private void Place(Node mark, float share)
    {
        var half = Bar.Node.Size.Y / 2;
        mark.Anchored = mark.Anchored with { X = float.Lerp(half, Bar.Node.Size.X - half, share) };
    }
}
