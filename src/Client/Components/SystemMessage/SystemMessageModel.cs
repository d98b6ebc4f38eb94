using Type = Core.SystemMessageConfigurationSignal.Type;

namespace Components.SystemMessage;

/// <summary>What the message box says; texts are finished ones.</summary>
public interface ISystemMessageData
{
    Type SystemMessageType { get; set; }
    string TitleText { get; set; }
    bool IsIconActive { get; set; }
    string MessageText { get; set; }
    string OrangeButtonText { get; set; }
    bool IsOrangeButtonActive { get; set; }
    string GreenButtonText { get; set; }
    bool IsGreenButtonActive { get; set; }
    bool IsBackButtonActive { get; set; }
    RewardType? RewardType { get; set; }
    int RewardValue { get; set; }
    Action? GreenButtonCallback { get; set; }
    Action? OrangeButtonCallback { get; set; }
    Action? BackButtonCallback { get; set; }
    Action? CloseButtonCallback { get; set; }
}

public interface IReactiveSystemMessageData
{
    ILive<Type> SystemMessageType { get; }
    ILive<string> TitleText { get; }
    ILive<bool> IsIconActive { get; }
    ILive<string> MessageText { get; }
    ILive<string> OrangeButtonText { get; }
    ILive<bool> IsOrangeButtonActive { get; }
    ILive<string> GreenButtonText { get; }
    ILive<bool> IsGreenButtonActive { get; }
    ILive<bool> IsBackButtonActive { get; }
    ILive<RewardType?> RewardType { get; }
    ILive<int> RewardValue { get; }
}

/// <summary>Keeps the last message until the next one takes its place.</summary>
public sealed class SystemMessageModel : ISystemMessageData, IReactiveSystemMessageData
{
    private readonly Live<Type> _systemMessageType = new();
    private readonly Live<string> _titleText = new("");
    private readonly Live<bool> _isIconActive = new();
    private readonly Live<string> _messageText = new("");
    private readonly Live<string> _orangeButtonText = new("");
    private readonly Live<bool> _isOrangeButtonActive = new();
    private readonly Live<string> _greenButtonText = new("");
    private readonly Live<bool> _isGreenButtonActive = new();
    private readonly Live<bool> _isBackButtonActive = new();
    private readonly Live<RewardType?> _rewardType = new();
    private readonly Live<int> _rewardValue = new();

    public Type SystemMessageType { get => _systemMessageType.Value; set => _systemMessageType.Value = value; }
    public string TitleText { get => _titleText.Value; set => _titleText.Value = value; }
    public bool IsIconActive { get => _isIconActive.Value; set => _isIconActive.Value = value; }
    public string MessageText { get => _messageText.Value; set => _messageText.Value = value; }
    public string OrangeButtonText { get => _orangeButtonText.Value; set => _orangeButtonText.Value = value; }
    public bool IsOrangeButtonActive { get => _isOrangeButtonActive.Value; set => _isOrangeButtonActive.Value = value; }
    public string GreenButtonText { get => _greenButtonText.Value; set => _greenButtonText.Value = value; }
    public bool IsGreenButtonActive { get => _isGreenButtonActive.Value; set => _isGreenButtonActive.Value = value; }
    public bool IsBackButtonActive { get => _isBackButtonActive.Value; set => _isBackButtonActive.Value = value; }
    public RewardType? RewardType { get => _rewardType.Value; set => _rewardType.Value = value; }
    public int RewardValue { get => _rewardValue.Value; set => _rewardValue.Value = value; }

    public Action? GreenButtonCallback { get; set; }
    public Action? OrangeButtonCallback { get; set; }
    public Action? BackButtonCallback { get; set; }

    /// <summary>Kept for whoever asks; no button runs it.</summary>
    public Action? CloseButtonCallback { get; set; }

    ILive<Type> IReactiveSystemMessageData.SystemMessageType => _systemMessageType;
    ILive<string> IReactiveSystemMessageData.TitleText => _titleText;
    ILive<bool> IReactiveSystemMessageData.IsIconActive => _isIconActive;
    ILive<string> IReactiveSystemMessageData.MessageText => _messageText;
    ILive<string> IReactiveSystemMessageData.OrangeButtonText => _orangeButtonText;
    ILive<bool> IReactiveSystemMessageData.IsOrangeButtonActive => _isOrangeButtonActive;
    ILive<string> IReactiveSystemMessageData.GreenButtonText => _greenButtonText;
    ILive<bool> IReactiveSystemMessageData.IsGreenButtonActive => _isGreenButtonActive;
    ILive<bool> IReactiveSystemMessageData.IsBackButtonActive => _isBackButtonActive;
    ILive<RewardType?> IReactiveSystemMessageData.RewardType => _rewardType;
    ILive<int> IReactiveSystemMessageData.RewardValue => _rewardValue;
}
