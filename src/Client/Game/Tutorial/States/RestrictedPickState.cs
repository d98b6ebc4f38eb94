using GameLogic;
using GameLogic.Commands;

namespace Game.Tutorial;

/// <summary>Only the framed dice can be set aside, and none comes back.</summary>
/// <param name="allowed">Their places in the roll.</param>
public sealed class RestrictedPickState(IGameModel model, PickTheDieCommand pick, ValidateRowChain validate, int[] allowed) : BaseState
{
    public override void Activate()
    {
        foreach (var (index, die) in model.CurrentRoll.Index())
            die.IsTutorialFramed = allowed.Contains(index);
    }

    public override void ProcessAction(IAction action)
    {
        if (action is not DiceInteractionAction { Index: var index } || !allowed.Contains(index))
            return;
        (model.LastDiceAction.DieIndexInRoll, model.LastDiceAction.IsUsed) = (index, true);
        pick.Run();
        validate.Run();
    }

    public override void Deactivate()
    {
        model.Desk.GetCurrentRow()!.RowItems.Clear();
        model.Desk.CurrentLevel++;
    }
}
