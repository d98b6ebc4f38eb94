using Components.Banners;

namespace Components.Shop;

/// <summary>A titled block of the shop with its goods in rows; offers are banners without a frame.</summary>
public sealed class CategoryView(Category category, Action<ShopItem> buys, Action<ShopItem> watches) : Component
{
    public const float Width = 1016;

    private const float Margin = 30;
    private const float Gap = 20;
    private const float Head = 76;

    /// <summary>The title's ribbon stands out of the sheet.</summary>
    private const float RibbonRoom = 68;

    private readonly CompositeDisposable _watching = [];
    private readonly List<RemoteView<ShopOffer>> _offers = [];

    /// <summary>By which it is found when it is to be looked at.</summary>
    public string NameKey => category.Name;
    public Core.SetShopSectionSignal.Type Section => category.Section;

    protected override void Joined()
    {
        var offers = category.Items.Where(item => item.Type == ItemType.Offer).ToArray();
        var goods = category.Items.Except(offers).ToArray();
        var height = offers.Length * (ShopOffer.Height + Gap) - (offers.Length > 0 ? Gap : 0);
        foreach (var (index, offer) in offers.Index())
            Place(offer, index * (ShopOffer.Height + Gap));

        if (goods.Length > 0)
        {
            var top = height + RibbonRoom;
            var columns = Math.Clamp(category.CountInRow, 1, goods.Length);
            var width = (Width - 2 * Margin - (columns - 1) * Gap) / columns;
            var rows = (goods.Length + columns - 1) / columns;
            height = top + Head + rows * (ProductView.Height + Gap) + Margin - Gap;
            var sheet = Node.Child("Goods").Place(0, top, Width, height - top);
            sheet.Panel(Plates.Cream);
            sheet.Child("Title").Fasten(Anchors.Top, 0, 4, 480, 92).Ribbon(Ramp.Purple, category.Name, 50);
            foreach (var (index, item) in goods.Index())
            {
                // The last row stands in the middle.
                var inRow = Math.Min(columns, goods.Length - index / columns * columns);
                var left = Margin + (columns - inRow) * (width + Gap) / 2 + index % columns * (width + Gap);
                var view = sheet.Child(item.ProductId).Place(left, Head + index / columns * (ProductView.Height + Gap), width, ProductView.Height).Add(new ProductView(item));
                view.GreenButton.Clicked += () => buys(item);
                view.BlueButton.Clicked += () => watches(item);
            }
        }
        Node.Size = new Vector2(Width, height);
    }

    protected override void Destroyed()
    {
        _watching.Dispose();
        foreach (var offer in _offers)
            offer.Release();
    }

    /// <summary>One whose banner can't be loaded leaves its place empty; the shop sells on.</summary>
    private void Place(ShopItem offer, float top)
    {
        var place = Node.Child(offer.ProductId).Place(0, top, ShopOffer.Width, ShopOffer.Height);
        var banner = new RemoteView<ShopOffer>(place, view =>
        {
            view.SetupContent(offer.Config);
            view.BuyButton.Clicked += () => buys(offer);
            _watching.Add(offer.ReactiveTimeLeft.Subscribe(view.Timer));
            _watching.Add(offer.IsPurchasing.Subscribe(isPurchasing => view.BuyButton.Busy = isPurchasing));
        });
        _offers.Add(banner);
        banner.AssetName = offer.Preview;
    }
}
