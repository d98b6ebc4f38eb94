namespace Components.Common;

/// <param name="Index">Place in the list.</param>
public readonly record struct ItemData<TItem>(int Index, TItem Item);

/// <summary>A short list: a view for each item. Views are kept when the list gets shorter and used again.</summary>
/// <param name="itemsRoot">Where the views stand; a layout group there puts them in order.</param>
public class ItemsListView<T>(Node itemsRoot, Template<T> itemTemplate) : Component where T : Component
{
    private readonly List<T> _items = [];
    private readonly List<T> _usingItems = [];

    public Node ItemsRoot => itemsRoot;

    /// <summary>All views made so far.</summary>
    public IReadOnlyList<T> Items => _items;
    public IReadOnlyList<T> UsingItems => _usingItems;

    public void SetupItems(int count, Action<ItemData<T>>? onSetup = null)
    {
        _usingItems.Clear();
        EnsureViewsIsEnough(count);
        foreach (var (index, item) in _items.Index())
        {
            item.Node.Active = index < count;
            if (index < count)
                Use(item, onSetup);
        }
    }

    public void AddItem(Action<ItemData<T>>? onSetup = null)
    {
        EnsureViewsIsEnough(_usingItems.Count + 1);
        var item = _items[_usingItems.Count];
        item.Node.Active = true;
        Use(item, onSetup);
    }

    public void EnsureViewsIsEnough(int require)
    {
        while (_items.Count < require)
            _items.Add(itemTemplate.Make(itemsRoot));
    }

    private void Use(T item, Action<ItemData<T>>? onSetup)
    {
        onSetup?.Invoke(new ItemData<T>(_usingItems.Count, item));
        _usingItems.Add(item);
    }
}
