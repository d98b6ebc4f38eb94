namespace Components.Common;

/// <summary>Lets the button on the same node name a price in chips or power dice.</summary>
public sealed class ButtonWithBetView : Component
{
    private Label _bet = null!;
    private BetCurrencyView? _currency;

    public PushButton Button => Node.Need<PushButton>();

    /// <summary>What the price is for, as a text's key. The price then stands below it, and otherwise alone.</summary>
    public string Caption { get; init; } = "";

    public void SetBet(int bet) => _bet.Number(bet);

    /// <summary>Other currencies have no sign here and leave the present one.</summary>
    public void SetCurrency(RewardType currency)
    {
        if (_currency != null)
            _currency.SetType(currency);
        else if (BetCurrencyView.PictureOf(currency) is { } picture)
            Button.With(picture);
    }

    protected override void Joined()
    {
        _bet = Button.Label;
        if (Caption.Length > 0)
            PutBelow();
        SetCurrency(RewardType.Chips);
    }

    private void PutBelow()
    {
        Button.Label.Node.Active = false;
        var words = Button.Face.Child("Words").Fill();
        words.IgnoresLayout = true;
        words.Child("Caption").Fill(30, 0, 30, 66).Term(Caption, Button.Ramp.Text(62));
        var price = words.Child("Price").Fasten(Anchors.Bottom, 0, 42, 230, 52);
        price.Panel(Plates.Pill);
        _currency = new BetCurrencyView(price.Child("Currency").Fasten(Anchors.Left, 26, 0, 58, 58).Picture((Sprite?)null));
        _bet = price.Child("Bet").Fill(52, 0, 16, 4).Label("", Letters.NumberOnDark.Sized(36));
    }
}
