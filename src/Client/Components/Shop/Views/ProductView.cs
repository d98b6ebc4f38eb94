using Protocol.Lobby;

namespace Components.Shop;

/// <summary>A tile with something to buy.</summary>
public sealed class ProductView(ShopItem item) : Component
{
    public const float Height = 420;

    private readonly CompositeDisposable _watching = [];

    public PushButton GreenButton { get; private set; } = null!;
    public PushButton BlueButton { get; private set; } = null!;

    protected override void Joined()
    {
        Node.Panel(Plates.Tile);
        var window = Node.Child("Window").Fill(12, 12, 12, 116);
        window.Panel(ShopPlates.Window);
        window.Child("Light").Fasten(Anchors.Top, 0, -92, 250, 200).Panel(Plates.Glow).Alpha = 0.7f;
        var preview = window.Child("Preview").Fasten(Anchors.Top, 0, -94, 168, 168).LoadedPicture();
        (preview.DefaultAssetName, preview.AssetName) = ("Shop/default_icon", item.Preview);

        // A thing without an amount has room for its name.
        var hasAmount = item.Amount > 1 || item.Action != StoreActions.ShowChest;
        window.Child("Amount").Fasten(Anchors.Bottom, 0, 78, Node.Size.X - 50, 64)
            .Label("", Letters.Number.Sized(54)).Plain = hasAmount ? item.Amount.Written() : "";
        var extra = window.Child("Extra").Fasten(Anchors.Bottom, 0, hasAmount ? 28 : 52, Node.Size.X - 50, hasAmount ? 44 : 96).Label("", Letters.Caption.Sized(hasAmount ? 30 : 40), hasAmount ? Fit.Line : Fit.Wrap);
        if (item.Action == StoreActions.ShowChest)
            extra.Term($"{item.Name} chest");
        else if (item.Extra > 0)
            (extra.Plain, extra.Colour) = ($"+{item.Extra}%", Ink.WonOnCream);
        else if (item.Extra == 0)
            extra.Term(item.Name);

        GreenButton = Node.Child("Buy").Fasten(Anchors.Bottom, 0, 64, Node.Size.X - 24, 84).Add(new PushButton(Ramp.Green, 44)).Sounding(Sounds.ButtonPlasticClick).Costly();
        BlueButton = Node.Child("Watch").Fasten(Anchors.Bottom, 0, 64, Node.Size.X - 24, 84).Add(new PushButton(Ramp.Blue, 44)).With(Art.Icons.Advert).Sounding();
        Promote();
        _watching.Add(item.State.Subscribe(_ => ShowState()));
        _watching.Add(item.Adverts.Subscribe(adverts => BlueButton.Label.Plain = $"{adverts.Current}/{adverts.Required}"));
        _watching.Add(item.IsPurchasing.Subscribe(_ => ShowState()));
    }

    protected override void Destroyed() => _watching.Dispose();

    private void ShowState()
    {
        var state = item.State.Value;
        GreenButton.Node.Active = state != ProductState.WaitForAd;
        BlueButton.Node.Active = state == ProductState.WaitForAd;
        GreenButton.Busy = item.IsPurchasing.Value;
        GreenButton.Interactable = state != ProductState.NotActive && !item.IsPurchasing.Value;
        ShowPrice(state);
    }

    private void ShowPrice(ProductState state)
    {
        var term = state == ProductState.NotActive ? Captions.Collected
            : item.Action == StoreActions.ShowChest ? Captions.Shop.GetNow
            : item.Price == 0 ? Captions.Shop.Free
            : null;
        GreenButton.With(term == null && item.Type == ItemType.Lot ? Art.Icons.Gold : null);
        if (term != null)
            GreenButton.Label.Term(term);
        else
            GreenButton.Label.Plain = item.Type == ItemType.Lot ? ((int)item.Price).Written() : string.Format(ClientInfo.GetCurrencyFormat(), item.Price);
    }

    private void Promote()
    {
        if (item.Promo == PromoType.None)
            return;
        var badge = Node.Child("Promo").Fasten(Anchors.TopLeft, 78, 0, 196, 56);
        badge.Angle = 0.08f;
        badge.Panel(ShopPlates.Promo(item.Promo == PromoType.BestDeal ? Ramp.Purple : Ramp.Coral));
        badge.Child("Text").Fill(14, 0, 14, 4).Term(
            item.Promo == PromoType.BestDeal ? Captions.Shop.BestDeal : Captions.Shop.Popular, (item.Promo == PromoType.BestDeal ? Ramp.Purple : Ramp.Coral).Text(30));
    }
}
