namespace Components.Common;

/// <summary>Says in what a bet is paid.</summary>
public sealed class BetCurrencyView(Image image)
{
    /// <summary>Other rewards than chips and power dice change nothing.</summary>
    public void SetType(RewardType type)
    {
        if (type is RewardType.Chips or RewardType.PowerDice)
            image.Sprite = GameLoop.Current.Pictures[type == RewardType.Chips ? Art.Icons.Chips : Art.Icons.PowerDie];
    }
}
