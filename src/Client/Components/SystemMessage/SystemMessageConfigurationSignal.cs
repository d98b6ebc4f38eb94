namespace Core;

/// <summary>Asks for a message box. Texts are keys of <see cref="Terms"/>. The ready-made ones are shared and fired as they are.</summary>
public sealed class SystemMessageConfigurationSignal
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
    }

    public const string ChipsReward = "chips";
    public const string PowerDiceReward = "powerdice";

    public static readonly SystemMessageConfigurationSignal ForceUpdate = new()
    {
        SystemMessageType = Type.ForceUpdate,
        IsIconActive = true,
        TitleText = "sysmes/forcupd_title",
        MessageText = "sysmes/forcupd_msg",
        GreenButtonText = "sysmes/forcupd_gbtxt",
        IsGreenButtonActive = true,
        UseBlur = true,
    };

    public static readonly SystemMessageConfigurationSignal LeaveMatch = new()
    {
        SystemMessageType = Type.LeaveMatch,
        IsIconActive = true,
        TitleText = "sysmes/leavem_title",
        MessageText = "sysmes/leavem_msg",
        OrangeButtonText = "sysmes/leavem_obtxt",
        IsOrangeButtonActive = true,
        GreenButtonText = "sysmes/leavem_gbtxt",
        IsGreenButtonActive = true,
    };

    public static readonly SystemMessageConfigurationSignal InstantBuyGold =
        GetInstantBuy("sysmes/instbuy_gold_msg", "sysmes/instbuy_gold_gbtxt", Type.InstantBuyGold);

    public static readonly SystemMessageConfigurationSignal InstantBuyChips =
        GetInstantBuy("sysmes/instbuy_coins_msg", "sysmes/instbuy_gbtxt", Type.InstantBuyChips);

    public static readonly SystemMessageConfigurationSignal InstantBuyPowerDice =
        GetInstantBuy("sysmes/instbuy_pd_msg", "sysmes/instbuy_gbtxt", Type.InstantBuyPowerDice);

    public static readonly SystemMessageConfigurationSignal ChallengeNotAccepted = new()
    {
        SystemMessageType = Type.ChallengeNotAccepted,
        IsIconActive = true,
        TitleText = "sysmes/challenge_not_accepted_title",
        MessageText = "sysmes/challenge_not_accepted_msg",
        GreenButtonText = "sysmes/warn_gbtxt",
        IsGreenButtonActive = true,
        IsBackButtonActive = true,
        UseBlur = true,
    };

    public static readonly SystemMessageConfigurationSignal Warning = GetWarning("sysmes/warn_msg", Type.Warning);
    public static readonly SystemMessageConfigurationSignal InsufficientLevel = GetWarning("sysmes/lvl_msg", Type.Warning);
    public static readonly SystemMessageConfigurationSignal TournamentEnded = GetWarning("sysmes/tournament_ended_msg", Type.TournamentHasEnded);

    public static readonly SystemMessageConfigurationSignal NoInternetConnection = new()
    {
        SystemMessageType = Type.NoInternetConnection,
        IsIconActive = true,
        TitleText = "sysmes/nointern_title",
        MessageText = "sysmes/nointern_msg",
        GreenButtonText = "sysmes/nointern_gbtxt",
        IsGreenButtonActive = true,
        UseBlur = true,
    };

    public static readonly SystemMessageConfigurationSignal LeaveBattlePassSeason = new()
    {
        SystemMessageType = Type.LeaveBattlePassSeason,
        IsIconActive = true,
        TitleText = "sysmes/leave_bp_title",
        MessageText = "sysmes/leave_bp_body",
        OrangeButtonText = "sysmes/leave_bp_obtxt",
        IsOrangeButtonActive = true,
        GreenButtonText = "sysmes/leave_bp_gbtxt",
        IsGreenButtonActive = true,
        UseBlur = true,
    };

    public static readonly SystemMessageConfigurationSignal AccountDeletion = new()
    {
        SystemMessageType = Type.AccountDeletion,
        IsIconActive = true,
        TitleText = "sysmes/delAcc_title",
        MessageText = "sysmes/delAcc_msg",
        OrangeButtonText = "sysmes/delAcc_obtxt",
        IsOrangeButtonActive = true,
        GreenButtonText = "sysmes/delAcc_gbtxt",
        IsGreenButtonActive = true,
        UseBlur = true,
    };

    public static readonly SystemMessageConfigurationSignal AccountNotDeleted = GetWarning("sysmes/delAcc_failed_msg", Type.Warning);

    public Type SystemMessageType { get; init; }
    public string TitleText { get; init; } = "";
    public bool IsIconActive { get; init; }
    public string MessageText { get; init; } = "";

    /// <summary>The message is finished: neither looked up nor filled.</summary>
    public bool MessageTextFormatingDisabled { get; init; }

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

    public static SystemMessageConfigurationSignal GetInstantBuy(string message, string greenButtonText, Type type) => new()
    {
        SystemMessageType = type,
        IsIconActive = true,
        TitleText = "sysmes/instbuy_title",
        MessageText = message,
        GreenButtonText = greenButtonText,
        IsGreenButtonActive = true,
        IsBackButtonActive = true,
        UseBlur = true,
    };

    public static SystemMessageConfigurationSignal GetWarning(string message, Type type) => new()
    {
        SystemMessageType = type,
        IsIconActive = true,
        TitleText = "sysmes/warn_title",
        MessageText = message,
        GreenButtonText = "sysmes/warn_gbtxt",
        IsGreenButtonActive = true,
        IsBackButtonActive = true,
        UseBlur = true,
    };

    /// <summary>A gift; everything but power dice is shown as chips.</summary>
    public static SystemMessageConfigurationSignal GetFreeReward(RewardType type, int value) => new()
    {
        SystemMessageType = Type.FreeReward,
        TitleText = "congratulations",
        MessageText = "yougotfree",
        MessageInsertion = type == Protocol.RewardType.PowerDice ? ScriptLocalization.power_dice : ScriptLocalization.chips,
        GreenButtonText = "collect",
        IsGreenButtonActive = true,
        RewardType = type == Protocol.RewardType.PowerDice ? PowerDiceReward : ChipsReward,
        RewardValue = value,
        UseBlur = true,
    };

    public static SystemMessageConfigurationSignal GetRemoveFriend(string userName) => new()
    {
        SystemMessageType = Type.RemoveFriend,
        IsIconActive = true,
        TitleText = "sysmes/unfriend_title",
        MessageText = "sysmes/unfriend_msg",
        MessageInsertion = userName,
        OrangeButtonText = "sysmes/unfriend_obtxt",
        IsOrangeButtonActive = true,
        GreenButtonText = "sysmes/unfriend_gbtxt",
        IsGreenButtonActive = true,
        UseBlur = true,
    };

    public static SystemMessageConfigurationSignal GetUpdateLots(int cost) => new()
    {
        SystemMessageType = Type.UpdateLots,
        IsIconActive = true,
        TitleText = "sysmes/upd_shop_title",
        MessageText = "sysmes/upd_shop_msg",
        MessageInsertion = cost,
        OrangeButtonText = "sysmes/upd_shop_obtxt",
        IsOrangeButtonActive = true,
        GreenButtonText = "sysmes/upd_shop_gbtxt",
        IsGreenButtonActive = true,
        IsBackButtonActive = true,
        UseBlur = true,
    };

    /// <summary>Keeps the language of the moment in which it is built.</summary>
    public static SystemMessageConfigurationSignal BuyVipPoints(int vipPoints, int cost, Action? greenButtonCallback, Action? orangeButtonCallback) => new()
    {
        SystemMessageType = Type.BuyVipPoints,
        IsIconActive = true,
        TitleText = "sysmes/buyVipPoints_title",
        MessageText = GameLoop.Current.Terms.Text("sysmes/buyVipPoints_msg", vipPoints, cost),
        MessageTextFormatingDisabled = true,
        OrangeButtonText = "sysmes/buyVipPoints_cancel_btn",
        IsOrangeButtonActive = true,
        GreenButtonText = "sysmes/buyVipPoints_confirm_btn",
        IsGreenButtonActive = true,
        IsBackButtonActive = true,
        UseBlur = true,
        GreenButtonCallback = greenButtonCallback,
        OrangeButtonCallback = orangeButtonCallback,
    };
}
