namespace Components.Shop;

/// <summary>Asks whether the player buys, and says that nobody pays here.</summary>
[Scene(SceneNames.PurchaseSheet)]
public sealed class PurchaseSheetScene() : PopupScene(900, 1104, closesBeside: false, layer: Layers.Messages)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -8, 680, 112).Ribbon(Ramp.Purple, Captions.Purchase.Title, 60);
        var window = popup.Child("Window").Place(250, 110, 400, 330);
        window.Panel(Plates.CardWindow(isOwned: true, 40));
        window.Child("Light").Centre(420, 330).Panel(Plates.Glow).Alpha = 0.6f;
        return new PurchaseSheetInstaller(new PurchaseSheetView
        {
            Picture = window.Child("Picture").Centre(270, 270).LoadedPicture(),
            Name = popup.Child("Name").Place(60, 460, 780, 84).Label("", Letters.Heading.Sized(54)),
            Text = popup.Child("Text").Place(70, 552, 760, 170).Label("", Letters.Body, Fit.Wrap),
            Buy = popup.Child("Buy").Place(70, 750, 760, 150).PushButton(Ramp.Green, "", 66).Sounding(Sounds.ButtonPlasticClick).ByEnter().Costly(),
            Cancel = popup.Child("Cancel").Place(250, 952, 400, 100).PushButton(Ramp.Cream, Captions.Purchase.Cancel, 42).Sounding(),
        });
    }
}

public sealed class PurchaseSheetView
{
    public required AdvancedSpriteLoader Picture { get; init; }
    public required Label Name { get; init; }
    public required Label Text { get; init; }
    public required PushButton Buy { get; init; }
    public required PushButton Cancel { get; init; }
}

public sealed class PurchaseSheetInstaller(PurchaseSheetView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<PurchaseSheetPresenter>().AsInterfaces();
        bind.Question<PurchaseSheet, StoreItem>();
    }
}

public sealed class PurchaseSheetPresenter(PurchaseSheet sheet, PurchaseSheetView view, StoreCatalogue catalogue, Signals signals)
    : DisposablePresenter(signals), IInitialize
{
    public void Initialize()
    {
        view.Buy.Clicked += () => sheet.Answer(true);
        view.Cancel.Clicked += () => sheet.Answer(false);
        Show();
        SubscribeToSignal<ActivateSceneSignal>(signal =>
        {
            if (signal.SceneName == SceneNames.PurchaseSheet)
                Show();
        });
    }

    private void Show()
    {
        if (sheet.Subject is not { } item)
            return;
        var (name, picture) = catalogue.Describe(item.Id);
        view.Name.Term(name);
        view.Picture.AssetName = picture;
        view.Text.Term(Captions.Purchase.Text);
        view.Buy.Label.Plain = item.PriceText;
    }
}
