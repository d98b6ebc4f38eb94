namespace Components.CreateGame;

/// <summary>Duels or risk games.</summary>
public sealed class GameCreationTabsView : Component
{
    private static readonly SelectedGameType[] _order = [SelectedGameType.Duel, SelectedGameType.Risk];

    private readonly Subject<SelectedGameType> _onTabSubject = new();
    private Tabs _tabs = null!;
    private SelectedGameType _currentTab = SelectedGameType.None;

    public Observable<SelectedGameType> OnTabClick => _onTabSubject;

    public ILockViewComponent RiskLock { get; private set; } = null!;

    public void SetActiveTab(SelectedGameType type)
    {
        _currentTab = type;
        if (type != SelectedGameType.None)
            _tabs.Selected.Value = Array.IndexOf(_order, type);
    }

    protected override void Joined()
    {
        _tabs = Node.Add(new Tabs(Captions.Modes.Duel, Captions.Modes.Risk) { Pictures = [Art.Table.Duel, Art.Table.Risk], TextSize = 46 });
        _tabs.Selected.Subscribe(Choose);
        RiskLock = Node.Child("RiskLock").Fasten(Anchors.Right, -Node.Size.X / 4, 0, Node.Size.X / 2, Node.Size.Y).Lock(Node.Size.Y / 2, useShortCaption: true);
    }

    private void Choose(int index)
    {
        var wanted = _order[index];
        if (_currentTab == SelectedGameType.None || wanted == _currentTab)
            return;
        _onTabSubject.OnNext(wanted);
        // Where the choice wasn't accepted, the tab goes back.
        SetActiveTab(_currentTab);
    }
}
