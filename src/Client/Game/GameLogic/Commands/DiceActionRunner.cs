namespace GameLogic.Commands;

/// <summary>Notes which die a signal means, then runs what moves it.</summary>
public sealed class DiceActionRunner<T>(IClientSideModel model, T postAction) where T : IRunnable
{
    public void Run(PickTheDieSignal signal)
    {
        model.LastDiceAction.DieIndexInRoll = signal.index;
        model.LastDiceAction.IsUsed = null;
        postAction.Run();
    }

    public void Run(RenderDiePickSignal signal)
    {
        model.LastDiceAction.DieIndexInRoll = signal.Index;
        model.LastDiceAction.DieValue = signal.Value;
        model.LastDiceAction.IsUsed = signal.IsPicked;
        postAction.Run();
    }

    public void Run(RemoveDieFromRowSignal signal)
    {
        model.LastDiceAction.DieIndexInRow = signal.dieIndex;
        model.LastDiceAction.RowIndex = signal.rowIndex;
        model.LastDiceAction.IsUsed = false;
        postAction.Run();
    }
}
