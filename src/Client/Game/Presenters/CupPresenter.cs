using GameLogic;

namespace GameUI;

/// <summary>Lets the cup of the active player stand on the table.</summary>
public class CupPresenter(GameModel model, CupView view, CupChangeAnimator change, IGameRoomData room) : IInitialize
{
    public void Initialize()
    {
        model.StateReactive.Subscribe(state =>
        {
            if (state == GameModelState.StartRound)
                ChangeCup();
        });
        model.ActivePlayerNumberReactive.Subscribe(_ => ChangeCup());
        BindShine();
    }

    /// <summary>It shines when the player may throw it.</summary>
    protected virtual void BindShine() =>
        model.StateReactive.Subscribe(state => view.IsShining = state == GameModelState.StartRound && model.IsLocalPlayerActive());

    private void ChangeCup()
    {
        var cup = model.GetActivePlayer().CupProvider.CupData;
        if (room.IsSinglePlayer())
            view.SetCup(cup);
        else
            change.Animate(cup);
    }
}
