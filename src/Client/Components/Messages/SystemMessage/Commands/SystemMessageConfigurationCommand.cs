using Components.Chest;

namespace Components.SystemMessage;

/// <summary>Puts a message into the box and shows it. One that is shown already is replaced.</summary>
public sealed class SystemMessageConfigurationCommand(
    SystemMessageModel data, LobbyChestsModel chests, IPlayerGlobalData player, SceneTransitionController scenes, Terms terms)
    : RunnableCommand<SystemMessageConfigurationSignal>
{
    /// <summary>Who has more is looking for a dearer table, and the gift doesn't take him there.</summary>
    private const int GiftHelpsBelow = 500;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(SystemMessageConfigurationSignal request)
    {
        if (request.SystemMessageType == SystemMessageConfigurationSignal.Type.InstantBuyChips
            && chests.FreeChest.State.Value == FreeChestState.Ready && player.ChipsBalance < GiftHelpsBelow)
            request = SystemMessageConfigurationSignal.ChipsAtHome;
        data.SystemMessageType.Value = request.SystemMessageType;
        data.TitleText.Value = terms.Text(request.TitleText);
        data.IsIconActive.Value = request.IsIconActive;
        data.MessageText.Value = GetMessageText(request);
        data.OrangeButtonText.Value = GetCaption(request.OrangeButtonText);
        data.IsOrangeButtonActive.Value = request.IsOrangeButtonActive;
        data.GreenButtonText.Value = GetCaption(request.GreenButtonText);
        data.IsGreenButtonActive.Value = request.IsGreenButtonActive;
        data.IsBackButtonActive.Value = request.IsBackButtonActive;
        data.RewardType.Value = request.RewardType switch
        {
            SystemMessageConfigurationSignal.ChipsReward => RewardType.Chips,
            SystemMessageConfigurationSignal.PowerDiceReward => RewardType.PowerDice,
            _ => null,
        };
        data.RewardValue.Value = request.RewardValue;
        data.GreenButtonCallback = request.GreenButtonCallback;
        data.OrangeButtonCallback = request.OrangeButtonCallback;
        data.BackButtonCallback = request.BackButtonCallback;
        data.CloseButtonCallback = request.CloseButtonCallback;
        if (request.SystemMessageType == SystemMessageConfigurationSignal.Type.InstantBuyChips && !scenes.Exists(SceneNames.Shop_Main))
            PointToCheaperTables();
        scenes.LoadAndActivate(SceneNames.SystemMessage);
        return ExecutionResult.Success;
    }

    /// <summary>Nobody is sent to a shop that isn't there.</summary>
    private void PointToCheaperTables()
    {
        data.MessageText.Value = terms.Text(Captions.Message.CheaperTable);
        data.GreenButtonText.Value = terms.Text(Captions.Message.Understood);
    }

    private string GetMessageText(SystemMessageConfigurationSignal request) =>
        request.MessageTextFormattingDisabled ? request.MessageText
        : request.MessageInsertion == null ? terms.Text(request.MessageText)
        : terms.Text(request.MessageText, request.MessageInsertion);

    private string GetCaption(string term) => term.Length == 0 ? "" : terms.Text(term);
}
