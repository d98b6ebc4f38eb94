using Game.GameLogic.Game;
using GameLogic;
using GameLogic.Commands;
using static Game.GameLogic.Game.GameOccurredEventsActionSource;

namespace GameUI;

/// <summary>Shows the match's short texts, and tells of lost and free rolls.</summary>
public sealed class GameMessagesPresenter(
    InfoTextsView view,
    GameModel model,
    GameOccurredEventsActionSource events,
    SetTemporaryMessageCommand.Settings settings) : IInitialize
{
    public void Initialize()
    {
        model.StateReactive.Subscribe(RefreshTexts);
        model.ActiveMessageReactive.Subscribe(RefreshWarnings);
    }

    private void RefreshTexts(GameModelState state)
    {
        if (model.PreviousState == GameModelState.Dobrix)
            Tell(GameEventType.DobrixEnd);
        if (model.PreviousState == GameModelState.Client_FreeRoll)
            Tell(GameEventType.BonusRollEnd);
        if (state == GameModelState.Client_FreeRoll)
            Tell(GameEventType.BonusRollStart);
        else if (state == GameModelState.Dobrix)
            Tell(GameEventType.DobrixStart);
    }

    private void Tell(GameEventType type) => events.TrySetResult(new GameEvent(type));

    private void RefreshWarnings(GameMessage message)
    {
        if (message.Text() is { } text)
            view.ShowWarning(text, settings.FadeDuration);
        else
            view.HideWarning(settings.FadeDuration);
    }
}

public static class GameMessageTexts
{
    /// <summary>In the player's language; null where there is nothing to say.</summary>
    public static string? Text(this GameMessage message) => message switch
    {
        GameMessage.WrongDiceChoice => ScriptLocalization.game.wrong_dice_choice_message,
        GameMessage.SelectDice => ScriptLocalization.game.select_dice_message,
        GameMessage.PickDice => ScriptLocalization.game.pick_dice_message,
        GameMessage.OpponentsTurn => ScriptLocalization.game.opponents_turn,
        GameMessage.IncompleteChoice => ScriptLocalization.game.incomplete_choice_message,
        GameMessage.TimeIsUp => ScriptLocalization.game.time_is_up_message,
        _ => null,
    };
}
