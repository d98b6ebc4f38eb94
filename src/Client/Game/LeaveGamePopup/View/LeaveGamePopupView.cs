namespace Game.LeaveGamePopup.View;

/// <summary>Asks whether to leave a duel, and says what it would cost.</summary>
public sealed class LeaveGamePopupView : Component
{
    private const double DelayBeforePopup = 0.2;

    public required PushButton CloseButton { private get; init; }
    public required PushButton StayButton { private get; init; }
    public required PushButton LeaveButton { private get; init; }
    public required LeaveGameRewardViewAbstract CurrentChestReward { private get; init; }
    public required LeaveGameRewardViewAbstract CurrentBetReward { private get; init; }
    public required LeaveGameRewardViewAbstract NextChestReward { private get; init; }
    public required Label PointsToNextChestLabel { private get; init; }

    /// <summary>What belongs to the next chest.</summary>
    public required IReadOnlyList<Node> NextRewardObjects { private get; init; }

    /// <summary>The panel.</summary>
    public required Node CanvasRectTransform { private get; init; }
    public required ManualPopupScalerActivity ManualActivity { private get; init; }

    public float HeightWithNextReward { private get; init; } = 1152;
    public float HeightWithoutNextReward { private get; init; } = 799;
    public float Width { private get; init; } = 708;

    public Observable<Unit> OnCloseClick => CloseButton.Clicks;
    public Observable<Unit> OnStayClick => StayButton.Clicks;
    public Observable<Unit> OnLeaveGameClick => LeaveButton.Clicks;

    /// <param name="duelChestCurrent">Reached already; null if there is none.</param>
    /// <param name="duelChestNext">Null when the last one is reached.</param>
    public void SetupInfo(int bet, DuelChestReward? duelChestCurrent, DuelChestReward? duelChestNext, int pointsToNextChest)
    {
        CurrentBetReward.SetReward(new Reward { Name = "", RewardType = RewardType.Chips, Value = bet });
        CurrentChestReward.Node.Active = duelChestCurrent != null;
        if (duelChestCurrent != null)
            CurrentChestReward.SetReward(RewardOf(duelChestCurrent));
        SetCanvasAndLayout(isFull: duelChestNext != null);
        if (duelChestNext != null)
            NextChestReward.SetReward(RewardOf(duelChestNext));
        PointsToNextChestLabel.Term(Captions.Table.ChestPointsLeft, pointsToNextChest);
        ManualActivity.SetActivity(false, immediately: true, CancellationToken.None).Detach();
    }

    public void SetCanvasAndLayout(bool isFull)
    {
        CanvasRectTransform.SizeDelta = new Vector2(Width, isFull ? HeightWithNextReward : HeightWithoutNextReward);
        foreach (var part in NextRewardObjects)
            part.Active = isFull;
    }

    public async Task ShowPopup(CancellationToken token)
    {
        await GameLoop.Current.Clock.Seconds(DelayBeforePopup, token);
        await ManualActivity.SetActivity(true, immediately: false, token);
    }

    protected override void Destroyed()
    {
        CurrentChestReward.ResetView();
        CurrentBetReward.ResetView();
        NextChestReward.ResetView();
    }

    private static Reward RewardOf(DuelChestReward chest) => new() { Name = chest.Chest, RewardType = RewardType.Chest, Value = 1 };
}
