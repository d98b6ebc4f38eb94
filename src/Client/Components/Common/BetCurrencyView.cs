namespace Components.Common;

/// <summary>Says in what a bet is paid.</summary>
public sealed class BetCurrencyView(Image image)
{
    /// <summary>Other rewards than chips and power dice change nothing.</summary>
    public void SetType(RewardType type)
    {
        if (PictureOf(type) is { } picture)
            image.Sprite = GameLoop.Current.Pictures[picture];
    }

    /// <summary>Null for what no bet is paid in.</summary>
    public static string? PictureOf(RewardType type) => type switch
    {
        RewardType.Chips => Art.Icons.Chips,
        RewardType.PowerDice => Art.Icons.PowerDie,
        _ => null,
    };
}
