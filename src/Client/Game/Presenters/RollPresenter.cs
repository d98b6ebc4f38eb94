using GameLogic;

namespace GameUI;

/// <summary>Puts the model's current roll on the felt, and tells of taps on it.</summary>
public sealed class RollPresenter(GameModel model, RollView view, IDiceSpriteProvider looks, Input input, Signals signals) : DisposablePresenter, IInitialize
{
    private readonly EndRollSignal _endRoll = new();
    private readonly IDisposable?[] _followed = new IDisposable?[ThrowArea.MostDice];
    private bool _isAskedFor;

    public void Initialize()
    {
        model.Dice.Added.Subscribe(added => Follow(added.Index, added.Item));
        model.Dice.Cleared.Subscribe(_ => Clear());
        model.IsRollingReactive.Subscribe(Roll);
        model.StateReactive.Subscribe(_ => LayAfterSync());
        model.StateReactive.Subscribe(_ => Rattle());
        view.DiceRolled += EndRoll;
        foreach (var (index, die) in view.DieViews.Index())
            die.DieClicked += () => signals.Fire(new PickTheDieSignal { index = index });
        disposables.Add(input.Shortcuts.Where(key => key is >= Key.D1 and <= Key.D6).Take(1).Subscribe(_ =>
        {
            foreach (var die in view.DieViews)
                die.ShowsKey = true;
        }));
    }

    private void Roll(bool isRolling)
    {
        if (!isRolling)
            return;
        view.Show();
        view.RollDice(model.Dice.Select(die => die.Value));
    }

    /// <summary>Over a slow network it may take a while until the server has rolled.</summary>
    private void Rattle()
    {
        var isAskedFor = model is { State: GameModelState.Client_WaitingForResponse, EndingAction: EndingAction.CupClick, PreviousState: not GameModelState.Dobrix };
        if (isAskedFor == _isAskedFor)
            return;
        _isAskedFor = isAskedFor;
        view.Rattle(isAskedFor);
    }

    private void EndRoll()
    {
        // Another roll may have come while this one was in the air.
        view.LayDice(model.Dice.Count);
        signals.Fire(_endRoll);
    }

    /// <summary>The server has told how the match stands; nobody saw these dice roll.</summary>
    private void LayAfterSync()
    {
        if (model.PreviousState == GameModelState.Client_Sync && model.Dice.Count > 0)
            view.LayDice(model.Dice.Count);
    }

    private void Follow(int index, GameLogic.Die die)
    {
        var dieView = view.DieViews[index];
        dieView.ChangeVisibility(true);
        dieView.UpdateView(die.Value, looks.Skin);
        dieView.IsLoose = model.IsLocalPlayerActive() && model.State != GameModelState.Client_DobrixRoll;
        _followed[index]?.Dispose();
        _followed[index] = Disposable.Combine(
            die.IsUsedReactive.Subscribe(isUsed => dieView.ChangeSelection(isUsed, instantly: false)),
            die.IsFramedReactive.Subscribe(isFramed => dieView.FrameActive = isFramed),
            die.IsTutorialFramedReactive.Subscribe(isFramed => dieView.TutorialFrameActive = isFramed));
    }

    private void Clear()
    {
        foreach (var followed in _followed)
            followed?.Dispose();
        view.Clear();
    }
}
