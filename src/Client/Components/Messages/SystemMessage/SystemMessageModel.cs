using Type = Core.SystemMessageConfigurationSignal.Type;

namespace Components.SystemMessage;

/// <summary>What the message box says; texts are finished ones. It keeps the last message until the next one takes its place.</summary>
public sealed class SystemMessageModel
{
    public Live<Type> SystemMessageType { get; } = new();
    public Live<string> TitleText { get; } = new("");
    public Live<bool> IsIconActive { get; } = new();
    public Live<string> MessageText { get; } = new("");
    public Live<string> OrangeButtonText { get; } = new("");
    public Live<bool> IsOrangeButtonActive { get; } = new();
    public Live<string> GreenButtonText { get; } = new("");
    public Live<bool> IsGreenButtonActive { get; } = new();
    public Live<bool> IsBackButtonActive { get; } = new();
    public Live<RewardType?> RewardType { get; } = new();
    public Live<int> RewardValue { get; } = new();

    public Action? GreenButtonCallback { get; set; }
    public Action? OrangeButtonCallback { get; set; }
    public Action? BackButtonCallback { get; set; }

    /// <summary>Kept for whoever asks; no button runs it.</summary>
    public Action? CloseButtonCallback { get; set; }
}
