namespace Components.Collection;

/// <summary>All cups and dice, in two tabs: what the player has, and how far he is with the others.</summary>
[Scene(SceneNames.Collection)]
public sealed class CollectionScene : ScreenScene
{
    private const float Top = 324;
    private const float BarHeight = 164;

    protected override Installer Build(Node page, Canvas canvas)
    {
        CollectionScreen screen = null!;
        page.Child("How").Place(40, 272, 1000, 48).Term(Captions.Collection.How, Letters.BodyOnDark.Sized(32));
        screen = new CollectionScreen
        {
            Tabs = page.Child("Tabs").Place(32, 154, 1016, 112)
                .Add(new Tabs(Captions.Collection.Cups, Captions.Collection.Dice) { Pictures = [Art.Collection.Cup, Art.Icons.Die], TextSize = 44 }),
            Loader = page.Child("Loader").Centre(180, 180).Spinner().Node,
            Content = page.Child("Window").Fill(0, Top, 0, BarHeight).List(
                CollectionItemView.Height, 12,
                row => row.Centre(View.PageWidth, CollectionItemView.Height).Add(new CollectionItemGroupView(id => screen.ClickItem(id))),
                (_, _) => { },
                new Sides(0, 0, 10, 40)),
        };
        return new CollectionInstaller(screen, canvas);
    }
}

public sealed class CollectionScreen
{
    public required Tabs Tabs { get; init; }
    public required StaticItemSizeScrollLayout Content { get; init; }

    /// <summary>Turns until the list has come for the first time.</summary>
    public required Node Loader { get; init; }

    public event Action<int>? ItemClicked;

    public void ClickItem(int id) => ItemClicked?.Invoke(id);
}

public sealed class CollectionPresenter(CollectionModel model, CollectionScreen screen, Signals signals) : DisposablePresenter, IInitialize
{
    private CompositeDisposable _items = [];

    public void Initialize()
    {
        screen.Content.LoadItemData += (row, index) => Fill((CollectionItemGroupView)row, index);
        screen.ItemClicked += id => signals.Fire(new ShowCollectionItemPreviewSignal(id));
        disposables.Add(screen.Tabs.Selected.Subscribe(tab => signals.Fire(new SetCollectionCategorySignal((CollectionCategoryType)tab))));
        disposables.Add(model.CurrentCategory.Subscribe(category =>
        {
            screen.Tabs.Selected.Value = (int)category;
            screen.Content.SetAnchorPosition();
        }));
        disposables.Add(model.GroupCount.Subscribe(ShowItems));
        disposables.Add(Disposable.Create(() => _items.Dispose()));
    }

    private void ShowItems(int rows)
    {
        screen.Loader.Active = rows == 0;
        screen.Content.ItemCount = rows;
        screen.Content.UpdateItems();
        _items.Dispose();
        _items = [];
        foreach (var item in model.AllItems)
            _items.Add(item.IsRecent.Subscribe(_ => CountNews()));
        foreach (var (index, item) in model.CurrentItems.Index())
        {
            _items.Add(item.IsSelected.Skip(1).Subscribe(_ => screen.Content.UpdateItemAt(index / CollectionModel.CountInRow)));
            _items.Add(item.IsRecent.Skip(1).Subscribe(_ => screen.Content.UpdateItemAt(index / CollectionModel.CountInRow)));
        }
    }

    /// <summary>The number on the lobby's tab leads on to the right side.</summary>
    private void CountNews()
    {
        screen.Tabs.Badges[(int)CollectionCategoryType.Cup].Count = model.CupItems.Count(item => item.IsRecent.Value);
        screen.Tabs.Badges[(int)CollectionCategoryType.Dice].Count = model.DiceItems.Count(item => item.IsRecent.Value);
    }

    private void Fill(CollectionItemGroupView group, int row)
    {
        foreach (var (i, view) in group.Views.Index())
        {
            var item = model.CurrentItems.ElementAtOrDefault(row * CollectionModel.CountInRow + i);
            view.Node.Active = item != null;
            if (item != null)
                view.UpdateView(item);
        }
    }
}
