using GameLogic;
using GameLogic.Commands;
using GameLogic.Settings;

namespace Game.Tutorial;

/// <summary>Books what was set aside, and lets the dice fall as they are meant to.</summary>
public sealed class RollState(IGameModel model, GameRules rules, UiButtonsInteractivityChain buttons, Roll roll) : BaseState
{
    public override void Activate()
    {
        model.GetActivePlayer().Scoreboard.BookIntermediateScore();
        model.Throw(roll, GameModelState.Pick, rules.DefaultDiceToRollNumber);
        buttons.Run();
    }

    public override void Deactivate() => model.IsRolling = false;
}
