using Game.GameLogic.Commands.Client;
using GameLogic;

namespace GameUI;

/// <summary>Turns presses into signals of the match, and lets the controls show what the player may do.</summary>
public class GameScreenPresenter(
    GameModel model,
    GameScreen view,
    ThrowArea area,
    Signals signalBus,
    ShowLeaveGamePopupCommand showLeaveGamePopup) : IInitialize
{
    private readonly RandomRollSignal _randomRoll = new();
    private readonly CollectSignal _collect = new();
    private readonly UnDobrixSignal _unDobrix = new();
    private readonly DoublePointsSignal _doublePoints = new();
    private readonly AdditionalRollSignal _additionalRoll = new();

    public void Initialize()
    {
        view.RollButton.Clicks.Subscribe(_ => signalBus.Fire(_randomRoll));
        area.CupButton.Clicks.Subscribe(_ => signalBus.Fire(_randomRoll));
        view.CollectButton.CollectButton.Clicks.Subscribe(_ => signalBus.Fire(_collect));
        view.NewGameButton.Clicks.Subscribe(_ => showLeaveGamePopup.Run());
        BindCollectButton();

        var popup = view.DobrixButtonsPopup;
        model.IsUnDobrixInteractiveReactive.Subscribe(state => popup.UnDobrixInteractive = state);
        popup.OnEndRoundClick.Subscribe(_ => signalBus.Fire(_randomRoll));
        popup.OnUnDobrixClick.Subscribe(_ => signalBus.Fire(_unDobrix));

        view.DoublePoints.OnClickAsObservable.Subscribe(_ => signalBus.Fire(_doublePoints));
        view.AdditionalRoll.OnClickAsObservable.Subscribe(_ => signalBus.Fire(_additionalRoll));
        model.IsDoublePointsInteractiveReactive
            .CombineLatest(model.IsAdditionalRollInteractiveReactive, (doublePoints, additionalRoll) => (doublePoints, additionalRoll))
            .Subscribe(states => ShowBoosters(states.doublePoints, states.additionalRoll));
        ((IReactivePlayer)model.Opponent).Username.Subscribe(name => view.CollectButton.OpponentName.Plain = name ?? "");
    }

    protected virtual void BindCollectButton() => model.IsCollectInteractiveReactive.Subscribe(state =>
    {
        view.CollectButton.IsShining = state == CollectButtonState.CollectInteractable;
        view.CollectButton.CollectInteractive = state;
    });

    /// <summary>Where one of the two has still its use, both stay.</summary>
    private void ShowBoosters(PowerDiceButtonState doublePoints, PowerDiceButtonState additionalRoll)
    {
        if (IsOver(doublePoints) && IsOver(additionalRoll))
            doublePoints = additionalRoll = PowerDiceButtonState.Hidden;
        view.DoublePoints.SetPowerDiceButtonState(doublePoints);
        view.AdditionalRoll.SetPowerDiceButtonState(additionalRoll);

        static bool IsOver(PowerDiceButtonState state) => state is PowerDiceButtonState.Hidden or PowerDiceButtonState.Used;
    }
}
