using GameLogic;

namespace GameUI;

/// <summary>Shows what the active player has set aside, and lets him take it back.</summary>
public sealed class DeskPresenter(
    GameModel model,
    DeskView view,
    PickAnimator picks,
    DeskClearingAnimator clearing,
    IDiceSpriteProvider looks,
    IGameRoomDataReactive room,
    Signals signalBus) : DisposablePresenter(signalBus), IInitialize
{
    public void Initialize()
    {
        foreach (var (index, row) in model.Desk.Rows.Index())
            Follow(index, row, view.Rows[index]);
        disposables.Add(model.StateReactive.Subscribe(ClearAway));
        disposables.Add(room.GameMode.Subscribe(view.SetGameMode));
        disposables.Add(model.ActivePlayerNumberReactive.Subscribe(active => view.AnimateDeskActivityState(active == model.LocalPlayerActorNumber)));
    }

    public override void Dispose()
    {
        foreach (var row in view.Rows)
            row.Dispose();
        base.Dispose();
    }

    private void Follow(int rowIndex, IRow row, RowView rowView)
    {
        disposables.Add(row.RowItems.Cleared.Subscribe(_ =>
        {
            foreach (var indicator in rowView.CombinationIndicators)
                indicator.Hide();
        }));
        disposables.Add(row.RowItems.Added.Subscribe(added =>
            rowView.CombinationIndicators[added.Index].Show(added.Item.CombinationStartIndex, added.Item.Roll.Count, added.Item.Score)));
        disposables.Add(row.Dice.Added.Subscribe(added =>
        {
            picks.SetAside(added.Item, model.Dice.IndexOf(added.Item));
            Redraw(row, rowView);
        }));
        disposables.Add(row.Dice.Removed.Subscribe(removed =>
        {
            picks.PutBack(removed.Item, model.Dice.IndexOf(removed.Item), rowView.DicePlaces[removed.Index]);
            Redraw(row, rowView);
        }));
        disposables.Add(row.Dice.Cleared.Subscribe(_ =>
        {
            if (model.State != GameModelState.Client_Sync)
                clearing.Lift(rowView);
            Redraw(row, rowView);
        }));
        rowView.DiceClicked += dieIndex => signalBus!.Fire(new RemoveDieFromRowSignal { rowIndex = rowIndex, dieIndex = dieIndex });
    }

    /// <summary>The state that follows tells why the desk was cleared.</summary>
    private void ClearAway(GameModelState state)
    {
        if (state != GameModelState.EndRound)
            clearing.MakeRoom();
        else if (model.GetActivePlayer().Scoreboard.GetCurrentRound() is { Dobrix: false })
            clearing.Bank(model.IsLocalPlayerActive());
        else
            clearing.Lose();
    }

    private void Redraw(IRow row, RowView rowView)
    {
        rowView.HideAllDice();
        foreach (var (index, die) in row.Dice.Index())
        {
            rowView.ShowDie(index, looks[die.Value - 1]);
            picks.Aim(die, rowView.DicePlaces[index]);
        }
    }
}
