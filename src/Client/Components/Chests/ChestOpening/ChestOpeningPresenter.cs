using Components.Chest;

namespace Components.ChestOpening;

public sealed class ChestOpeningPresenter(
    ChestOpeningModel model, OpenChestView view, SetStateForChestOpeningCommand setState, Signals signals, Input input, Clock clock) : DisposablePresenter, IInitialize
{
    private RemoteChestProvider? _provider;

    public void Initialize()
    {
        disposables.Add(model.ChestName.Subscribe(SetChest));
        disposables.Add(model.ChestOpeningState.Subscribe(UpdateState));
        disposables.Add(model.CurrentPrizeIndex.Subscribe(index =>
        {
            view.SetCardsCounter(model.Prizes.Count - index);
            view.AnimatePrizeCard(index);
        }));
        view.Button.Clicked += OnButtonClick;
        model.PressBack = PressBack;
        view.ChestDropped += () => signals.Fire<ChestDroppedSignal>();
        view.ChestOpened += () => signals.Fire<ChestOpenedSignal>();
        view.PrizeCardShown += () => signals.Fire<NextPrizeCardSignal>();
    }

    /// <summary>The scene is out of sight.</summary>
    public void Clear()
    {
        view.ResetView();
        _provider?.Release();
        _provider = null;
    }

    /// <summary>The back key means a tap: there is nothing to go back from. What a tap wouldn't reach, it doesn't either.</summary>
    private bool PressBack()
    {
        var isOnTop = input.CanReach(view.Button.Node);
        if (isOnTop)
            OnButtonClick();
        return isOnTop;
    }

    private void SetChest(string name)
    {
        if (name.Length == 0)
            return;
        Clear();
        view.ShowLoader(true);
        var provider = _provider = new RemoteChestProvider();
        provider.OnLoaded += chest => Drop(provider, chest).Detach();
        provider.Load(name);
    }

    /// <summary>It falls when the player can see it.</summary>
    private async Task Drop(RemoteChestProvider provider, ChestBoxView chest)
    {
        await clock.Until(() => _provider != provider || view.Node.IsSeen);
        if (_provider != provider)
            return;
        view.ShowLoader(false);
        view.SetChest(chest);
        setState.Run(ChestOpeningState.Dropping);
    }

    private void UpdateState(ChestOpeningState state)
    {
        switch (state)
        {
            case ChestOpeningState.Dropping:
                view.SetCardsCounter(model.Prizes.Count);
                view.StartChestDropAnimation();
                break;
            case ChestOpeningState.WaitingForTap:
                view.SkipDropAnimation();
                break;
            case ChestOpeningState.Opening:
                view.RewardsView.Prizes = model.Prizes;
                view.StartChestOpenAnimation();
                break;
            case ChestOpeningState.End:
                view.SetEndState();
                break;
        }
    }

    private void OnButtonClick()
    {
        if (model.ChestOpeningState.Value == ChestOpeningState.ShowingPrizes)
            view.RewardsView.SkipCurrentSequence();
        else if (model.ChestOpeningState.Value == ChestOpeningState.End)
            signals.Fire<CloseChestOpeningSignal>();
        else
            signals.Fire<PressWhenChestOpeningSignal>();
    }
}
