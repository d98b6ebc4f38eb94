namespace Components.SystemMessage;

public sealed class SystemMessageView
{
    public required Image IconImage { get; init; }

    /// <summary>What is given, in the icon's place; behind it the glow, below the text its amount.</summary>
    public required Image RewardImage { get; init; }
    public required Image GlowImage { get; init; }
    public required Node RewardObject { get; init; }
    public required Label RewardText { get; init; }

    public required Label TitleText { get; init; }
    public required Label MessageText { get; init; }
    public required PushButton GreenButton { get; init; }
    public required PushButton OrangeButton { get; init; }
    public required PushButton BackButton { get; init; }

    public required Sprite ChipsSprite { get; init; }
    public required Sprite PowerDiceSprite { get; init; }

    public void SetReward(RewardType? reward)
    {
        RewardObject.Active = RewardImage.Shown = GlowImage.Node.Active = reward != null;
        if (reward == RewardType.Chips)
            RewardImage.Sprite = ChipsSprite;
        else if (reward == RewardType.PowerDice)
            RewardImage.Sprite = PowerDiceSprite;
    }
}
