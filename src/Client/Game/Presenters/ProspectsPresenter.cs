using GameLogic;
using GameLogic.Commands;

namespace GameUI;

/// <summary>Tells before a press what it would do: whether a roll is possible, and what banking would bring.</summary>
public sealed class ProspectsPresenter(GameModel model, GameScreen view, PreRollCheckCommand canRoll, CheckIfCanCollectCommand canBank) : ITick
{
    private (bool CanRoll, int Gain) _shown = (true, 0);

    public void Tick()
    {
        var roll = canRoll.Execute();
        var now = (
            CanRoll: !model.IsRolling && (roll.IsSuccess || roll.FailureReason == FailureReason.TryingToRollWhenStateisFreeRoll),
            Gain: canBank.Execute().IsSuccess ? model.LocalPlayer.Scoreboard.GetScoreForCurrentRound() : 0);
        if (now == _shown)
            return;
        _shown = now;
        view.RollButton.Ramp = now.CanRoll ? Ramp.Orange : Ramp.Grey;
        view.CollectButton.Gain.Text = now.Gain > 0 ? $"+{now.Gain}" : "";
    }
}
