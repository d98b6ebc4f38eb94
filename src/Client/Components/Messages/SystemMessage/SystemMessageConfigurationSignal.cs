namespace Core;

/// <summary>Asks for a message box. Texts are keys of <see cref="Terms"/>. The ready-made ones are shared and fired as they are.</summary>
public sealed record SystemMessageConfigurationSignal
{
    /// <summary>Selects the icon and what the buttons do by themselves.</summary>
    public enum Type
    {
        LeaveMatch = 0,
        InstantBuyGold = 1,
        Warning = 2,
        ForceUpdate = 3,
        FreeReward = 4,
        NoInternetConnection = 5,
        Congratulations = 6,
        RemoveFriend = 7,
        ChallengeNotAccepted = 8,
        TournamentHasEnded = 9,
        UpdateLots = 10,
        InstantBuyChips = 11,
        InstantBuyPowerDice = 12,
        LeaveBattlePassSeason = 13,
        AccountDeletion = 14,
        BuyVipPoints = 15,
        Invitation = 16,
        ChipsAtHome = 17,
    }

    public const string ChipsReward = "chips";
    public const string PowerDiceReward = "powerdice";

    public static readonly SystemMessageConfigurationSignal ForceUpdate =
        Message(Type.ForceUpdate, "sysmes/forcupd_title", "sysmes/forcupd_msg", "sysmes/forcupd_gbtxt");

    /// <summary>In place of <see cref="ForceUpdate"/> where the game is in no store.</summary>
    public static readonly SystemMessageConfigurationSignal UpdateByHand =
        ForceUpdate with { MessageText = Captions.Message.UpdateByHand, GreenButtonText = Captions.Message.CloseGame };

    public static readonly SystemMessageConfigurationSignal LeaveMatch =
        Message(Type.LeaveMatch, "sysmes/leavem_title", "sysmes/leavem_msg", "sysmes/leavem_gbtxt", "sysmes/leavem_obtxt") with { UseBlur = false };

    public static readonly SystemMessageConfigurationSignal InstantBuyGold =
        GetInstantBuy("sysmes/instbuy_gold_msg", "sysmes/instbuy_gold_gbtxt", Type.InstantBuyGold);

    public static readonly SystemMessageConfigurationSignal InstantBuyChips =
        GetInstantBuy("sysmes/instbuy_coins_msg", "sysmes/instbuy_gbtxt", Type.InstantBuyChips);

    /// <summary>In place of <see cref="InstantBuyChips"/> where there are some for nothing.</summary>
    public static readonly SystemMessageConfigurationSignal ChipsAtHome =
        GetInstantBuy(Captions.Message.ChipsAtHome, Captions.Message.ToGiftChest, Type.ChipsAtHome) with
        {
            OrangeButtonText = "sysmes/instbuy_gbtxt",
            IsOrangeButtonActive = true,
        };

    public static readonly SystemMessageConfigurationSignal InstantBuyPowerDice =
        GetInstantBuy("sysmes/instbuy_pd_msg", "sysmes/instbuy_gbtxt", Type.InstantBuyPowerDice);

    public static readonly SystemMessageConfigurationSignal ChallengeNotAccepted =
        GetWarning("sysmes/challenge_not_accepted_msg", Type.ChallengeNotAccepted) with { TitleText = "sysmes/challenge_not_accepted_title" };

    /// <summary>In place of <see cref="ChallengeNotAccepted"/> where the friend couldn't even be asked.</summary>
    public static readonly SystemMessageConfigurationSignal BetTooHighForFriend = GetWarning(Captions.Message.BetTooHigh, Type.ChallengeNotAccepted);

    /// <summary>The friend who has challenged the player is gone.</summary>
    public static readonly SystemMessageConfigurationSignal NobodyWaits = GetWarning(Captions.Friends.TooLate, Type.Warning);

    public static readonly SystemMessageConfigurationSignal Warning = GetWarning("sysmes/warn_msg", Type.Warning);
    public static readonly SystemMessageConfigurationSignal GameEnded = GetWarning(Captions.Message.GameEnded, Type.Warning);
    public static readonly SystemMessageConfigurationSignal SearchEnded = GetWarning(Captions.Message.SearchEnded, Type.Warning);
    public static readonly SystemMessageConfigurationSignal InsufficientLevel = GetWarning("sysmes/lvl_msg", Type.Warning);
    public static readonly SystemMessageConfigurationSignal TournamentEnded = GetWarning("sysmes/tournament_ended_msg", Type.TournamentHasEnded);
    public static readonly SystemMessageConfigurationSignal TournamentEndedFirst = TournamentEnded with { MessageText = "sysmes/tournament_ended_first_msg" };
    public static readonly SystemMessageConfigurationSignal AccountNotDeleted = GetWarning("sysmes/delAcc_failed_msg", Type.Warning);

    public static readonly SystemMessageConfigurationSignal NoInternetConnection =
        Message(Type.NoInternetConnection, "sysmes/nointern_title", "sysmes/nointern_msg", "sysmes/nointern_gbtxt");

    public static readonly SystemMessageConfigurationSignal LeaveBattlePassSeason =
        Message(Type.LeaveBattlePassSeason, "sysmes/leave_bp_title", "sysmes/leave_bp_body", "sysmes/leave_bp_gbtxt", "sysmes/leave_bp_obtxt");

    public static readonly SystemMessageConfigurationSignal AccountDeletion =
        Message(Type.AccountDeletion, "sysmes/delAcc_title", "sysmes/delAcc_msg", "sysmes/delAcc_gbtxt", "sysmes/delAcc_obtxt");

    public Type SystemMessageType { get; init; }
    public string TitleText { get; init; } = "";
    public bool IsIconActive { get; init; }
    public string MessageText { get; init; } = "";

    /// <summary>The message is finished: neither looked up nor filled.</summary>
    public bool MessageTextFormattingDisabled { get; init; }

    public string OrangeButtonText { get; init; } = "";
    public bool IsOrangeButtonActive { get; init; }
    public string GreenButtonText { get; init; } = "";
    public bool IsGreenButtonActive { get; init; }

    /// <summary><see cref="ChipsReward"/>, <see cref="PowerDiceReward"/>, or nothing.</summary>
    public string RewardType { get; init; } = "";
    public int RewardValue { get; init; }
    public bool IsBackButtonActive { get; init; }
    public bool UseBlur { get; init; }

    /// <summary>The callbacks run after what the buttons of this type do by themselves.</summary>
    public Action? GreenButtonCallback { get; init; }
    public Action? OrangeButtonCallback { get; init; }
    public Action? BackButtonCallback { get; init; }
    public Action? CloseButtonCallback { get; init; }

    /// <summary>Fills "{0}" in the message.</summary>
    public object? MessageInsertion { get; init; }

    public static SystemMessageConfigurationSignal GetInstantBuy(string message, string greenButtonText, Type type) =>
        Message(type, "sysmes/instbuy_title", message, greenButtonText) with { IsBackButtonActive = true };

    public static SystemMessageConfigurationSignal GetWarning(string message, Type type) =>
        Message(type, "sysmes/warn_title", message, Captions.Message.Understood) with { IsBackButtonActive = true };

    /// <summary>A gift; everything but power dice is shown as chips.</summary>
    public static SystemMessageConfigurationSignal GetFreeReward(RewardType type, int value) => Message(Type.FreeReward, "congratulations", "yougotfree", "collect") with
    {
        IsIconActive = false,
        MessageInsertion = type == Protocol.RewardType.PowerDice ? ScriptLocalization.power_dice : ScriptLocalization.chips,
        RewardType = type == Protocol.RewardType.PowerDice ? PowerDiceReward : ChipsReward,
        RewardValue = value,
    };

    public static SystemMessageConfigurationSignal GetInvitation(string title, string message) =>
        Message(Type.Invitation, title, message, Captions.Message.Understood) with { IsBackButtonActive = true };

    public static SystemMessageConfigurationSignal GetRemoveFriend(string userName) =>
        Message(Type.RemoveFriend, "sysmes/unfriend_title", "sysmes/unfriend_msg", "sysmes/unfriend_gbtxt", "sysmes/unfriend_obtxt") with { MessageInsertion = userName };

    public static SystemMessageConfigurationSignal GetUpdateLots(int cost) =>
        Message(Type.UpdateLots, "sysmes/upd_shop_title", "sysmes/upd_shop_msg", "sysmes/upd_shop_gbtxt", "sysmes/upd_shop_obtxt") with
        {
            MessageInsertion = cost,
            IsBackButtonActive = true,
        };

    /// <summary>Keeps the language of the moment in which it is built.</summary>
    public static SystemMessageConfigurationSignal BuyVipPoints(int vipPoints, int cost, Action? greenButtonCallback, Action? orangeButtonCallback) => Message(
        Type.BuyVipPoints,
        "sysmes/buyVipPoints_title",
        GameLoop.Current.Terms.Text("sysmes/buyVipPoints_msg", vipPoints, cost),
        "sysmes/buyVipPoints_confirm_btn",
        "sysmes/buyVipPoints_cancel_btn") with
    {
        MessageTextFormattingDisabled = true,
        IsBackButtonActive = true,
        GreenButtonCallback = greenButtonCallback,
        OrangeButtonCallback = orangeButtonCallback,
    };

    /// <summary>What nearly all have: the icon of their kind and a green button, over the blurred screen.</summary>
    /// <param name="orange">Without a caption there is no orange button.</param>
    private static SystemMessageConfigurationSignal Message(Type type, string title, string text, string green, string orange = "") => new()
    {
        SystemMessageType = type,
        IsIconActive = true,
        TitleText = title,
        MessageText = text,
        GreenButtonText = green,
        IsGreenButtonActive = true,
        OrangeButtonText = orange,
        IsOrangeButtonActive = orange.Length > 0,
        UseBlur = true,
    };
}
