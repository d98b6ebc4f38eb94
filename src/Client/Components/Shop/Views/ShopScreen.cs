using Section = Core.SetShopSectionSignal.Type;

namespace Components.Shop;

public sealed class ShopScreen(Node window, ScrollView scroll)
{
    private const float RenewalHeight = 110;
    private const float MostBesideHost = 700;

    private readonly List<CategoryView> _categories = [];
    private readonly float _top = window.EdgeMax.Y;

    public required Tabs Sections { get; init; }
    public required PushButton InfoButton { get; init; }
    public required Node Renewal { get; init; }
    public required Label RenewalTime { get; init; }
    public required PushButton UpdateButton { get; init; }

    /// <summary>Keeps the player company where there is little to see.</summary>
    public required Node Host { get; init; }

    public required Label HostSays { get; init; }
    public required RulesSheet Rules { get; init; }

    public void Insert(int index, CategoryView category)
    {
        var node = scroll.Content.Child(category.NameKey).Centre(CategoryView.Width, 0);
        node.Index = index;
        _categories.Insert(index, node.Add(category));
    }

    public void Remove(int index)
    {
        _categories[index].Node.Destroy();
        _categories.RemoveAt(index);
    }

    public void Clear()
    {
        foreach (var category in _categories)
            category.Node.Destroy();
        _categories.Clear();
    }

    /// <param name="isNew">The player comes to it, and begins at its top; else he stays where he is.</param>
    public void SetSection(Section section, bool isNew)
    {
        Sections.Selected.Value = (int)section;
        foreach (var category in _categories)
            category.Node.Active = category.Section == section && category.Node.Size.Y > 0;
        var height = _categories.Where(category => category.Node.Active).Sum(category => category.Node.Size.Y);
        Host.Active = section == Section.Special && height < MostBesideHost;
        HostSays.Term(height > 0 ? Captions.Shop.FewOffers : Captions.Shop.NoOffers);
        Renewal.Active = section == Section.Shop;
        window.EdgeMax = new Vector2(window.EdgeMax.X, _top - (Renewal.Active ? RenewalHeight : 0));
        if (!isNew)
            return;
        scroll.StopMoving();
        scroll.Normalized = Vector2.One;
    }

    /// <summary>Scrolls so that the category's title stands at the top.</summary>
    /// <returns>False when it isn't on screen.</returns>
    public bool FocusAtCategory(string name)
    {
        if (_categories.Find(category => category.NameKey == name && category.Node.ActiveInTree) is not { } category)
            return false;
        scroll.Content.Need<Line>().LayNow();
        var room = scroll.Content.Size.Y - scroll.Viewport.Size.Y;
        var above = -category.Node.Anchored.Y - category.Node.Size.Y * (1 - category.Node.Pivot.Y);
        scroll.StopMoving();
        scroll.Normalized = new Vector2(1, room <= 0 ? 1 : 1 - Math.Clamp(above / room, 0, 1));
        return true;
    }
}
