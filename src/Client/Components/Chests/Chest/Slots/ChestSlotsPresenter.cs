namespace Components.Chest;

/// <summary>The lobby's four places for chests, side by side.</summary>
public sealed class LobbyTopChestPanelView : Component
{
    private const float Distance = 208;

    public IReadOnlyList<LobbyTopChestElementView> Chests { get; private set; } = [];

    protected override void Joined() => Chests =
    [
        .. Enumerable.Range(0, 4).Select(slot => Node.Child($"Slot{slot}")
            .Fasten(Anchors.Left, LobbyTopChestElementView.Width / 2 + slot * Distance, 0, 0, 0).Add<LobbyTopChestElementView>()),
    ];
}

public sealed class ChestSlotsPresenter(LobbyChestsModel model, LobbyTopChestPanelView view, Signals signals) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        foreach (var (index, (slot, element)) in model.ChestSlots.Zip(view.Chests).Index())
        {
            disposables.Add(slot.Name.Subscribe(element.SetChestName));
            disposables.Add(slot.TimeItTakes.Subscribe(element.SetTimeItTakes));
            disposables.Add(slot.TimeToUnlockReactive.Subscribe(element.SetTimeRemaining));
            disposables.Add(slot.CostForUnlock.Subscribe(element.SetOpenCost));
            disposables.Add(slot.State.Subscribe(element.SetChestState));
            disposables.Add(slot.IsRequesting.Subscribe(element.LoaderView.SetLoaderActive));
            element.Button.Clicked += () => signals.Fire(new ClickChestSlotSignal(index));
        }
    }
}
