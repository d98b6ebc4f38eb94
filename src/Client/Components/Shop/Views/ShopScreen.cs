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

    /// <summary>What he says where there is nothing.</summary>
    public required Node NoOffers { get; init; }
    public required ShopRulesView Rules { get; init; }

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
        NoOffers.Active = section == Section.Special && !_categories.Exists(category => category.Node.Active);
        Host.Active = section == Section.Special && _categories.Where(category => category.Node.Active).Sum(category => category.Node.Size.Y) < MostBesideHost;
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

/// <summary>Explains the shop, on a sheet that slides over it.</summary>
public sealed class ShopRulesView : Component
{
    private const float Away = 2000;
    private const double SlideTime = 0.3;

    private Group _group = null!;
    private Node _sheet = null!;
    private Tween? _slide;

    public PushButton Close { get; private set; } = null!;

    public void SetRules(bool show, bool animated)
    {
        _group.SetAlphaAndRaycast(show ? 1 : 0);
        Node.Active = show || animated;
        _slide?.Stop();
        var place = new Vector2(0, show ? 0 : -Away);
        if (!animated)
            _sheet.Anchored = place;
        else
            _slide = _sheet.MoveTo(place, SlideTime).Ease(Ease.OutExpo).Ended(() => Node.Active = show);
    }

    protected override void Joined()
    {
        _group = Node.Add<Group>();
        Node.Panel(Ink.Shade);
        _sheet = Node.Child("Sheet").Centre(1016, 900);
        _sheet.Panel(Plates.Cream);
        _sheet.Hit = true;
        _sheet.Child("Title").Fasten(Anchors.Top, 0, 0, 560, 108).Ribbon(Ramp.Purple, Captions.Settings.Rules, 58);
        _sheet.Child("Host").Fasten(Anchors.Top, 0, -250, 400, 400).Figure(Figures.Mascot.File, Figures.Mascot.Idle);
        _sheet.Child("Text").Place(70, 430, 876, 300).Term(Captions.Shop.Rules, Letters.Body.Sized(42), Fit.Wrap);
        Close = _sheet.Child("Understood").Place(208, 748, 600, 120).PushButton(Ramp.Green, Captions.Message.Understood, 52).Sounding(Sounds.Slide);
        SetRules(show: false, animated: false);
    }
}
