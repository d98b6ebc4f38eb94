using Protocol.Lobby;

namespace Components.Shop;

/// <summary>The road of a purchase, open to all scenes.</summary>
public sealed class StorePurchaseInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<StoreCatalogue>();
        bind.Single<PurchaseSheet>();
        bind.Single<PurchaseWaits>();
        bind.Single<TestStore>().AsAll();
        bind.Single<ReceiptsData>();
        bind.Single<ReceiptsWatcher>().AsInterfaces();
        bind.Single<StorePurchaseManager>();
        bind.Single<IBuyProductCommand, BuyProductCommandAsync>();
        bind.Signal<PressBuySignal>().Calls<StorePurchaseManager>((manager, press) => manager.Buy(press.ProductId));
        bind.Signal<PurchaseCompletedSignal>().Quiet();
        bind.Signal<PurchaseFailedSignal>().Quiet();
        bind.Hears<InitializeStoreCommand>();
    }
}

/// <summary>The store begins when the game knows what is sold.</summary>
public sealed class InitializeStoreCommand(StorePurchaseManager manager, Prefs prefs) : MessageCommand<StoreNews>
{
    public override void Hear(StoreNews news)
    {
        manager.Initialize();
        prefs.Set(PersistentStorageKeys.ISOCountryCode, news.Country);
    }
}
