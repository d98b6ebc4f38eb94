namespace Components.Common;

/// <summary>Lets the button on the same node name a price in chips or power dice.</summary>
public sealed class ButtonWithBetView : Component
{
    public PushButton Button => Node.Need<PushButton>();

    public void SetBet(int bet) => Button.Label.Number(bet);

    /// <summary>Other currencies have no sign here and leave the present one.</summary>
    public void SetCurrency(RewardType currency)
    {
        if (BetCurrencyView.PictureOf(currency) is { } picture)
            Button.With(picture);
    }

    protected override void Joined() => SetCurrency(RewardType.Chips);
}
