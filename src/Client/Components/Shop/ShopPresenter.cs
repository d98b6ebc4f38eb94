using Components.BattlePass;
using Components.ChestPopups;
using Section = Core.SetShopSectionSignal.Type;

namespace Components.Shop;

/// <summary>Keeps the screen in step with what the shop has.</summary>
public sealed class ShopPresenter(
    ShopModel shop, ShopScreen view, PurchaseLotCommand purchaseLot, UpdateLotAfterWatchAdAsyncCommand watchAdvert, OpenChestInfoCommand openChestInfo,
    ShowBattlePassOfferWithTransitionCommand showPasses, Signals signals, Clock clock)
    : DisposablePresenter, IInitialize
{
    private static readonly SetShopSectionSignal[] _sections = [SetShopSectionSignal.SpecialSection, SetShopSectionSignal.BankSection, SetShopSectionSignal.ShopSection];

    private readonly ShowUpdateLotsPopupSignal _renew = new();
    private bool _areRulesShown;
    private Section _shown;

    public void Initialize()
    {
        disposables.Add(shop.Categories.Added.Subscribe(added =>
        {
            Add(added.Index, added.Item);
            Show(isNew: false);
        }));
        shop.Categories.Sync(Add);
        disposables.Add(shop.Categories.Removed.Subscribe(removed => view.Remove(removed.Index)));
        disposables.Add(shop.Categories.Cleared.Subscribe(_ => view.Clear()));
        disposables.Add(shop.CurrentSection.Subscribe(section => Show(isNew: section != _shown)));
        disposables.Add(shop.TimerToResetReactive.Subscribe(seconds => view.RenewalTime.Plain = TimeSpan.FromSeconds(seconds).TimerTextFormatter()));
        disposables.Add(shop.CategoryFocus.Subscribe(_ => Focus()));
        disposables.Add(view.Sections.Selected.Subscribe(index =>
        {
            if (index != (int)shop.CurrentSection.Value)
                signals.Fire(_sections[index]);
        }));
        view.UpdateButton.Clicked += () => signals.Fire(_renew);
        view.InfoButton.Clicked += () => SetRules(!_areRulesShown);
        view.Rules.Close.Clicked += () => SetRules(false);
        shop.CloseRules = CloseRules;
    }

    /// <summary>Who comes for offers when there are none finds the bank.</summary>
    public void Enter()
    {
        if (shop.CurrentSection.Value == Section.Special && !shop.HasAnything(Section.Special))
            signals.Fire(SetShopSectionSignal.BankSection);
        // Only what is on screen has its place.
        clock.After(0, Focus);
    }

    public void Leave() => SetRules(false);

    private bool CloseRules()
    {
        var wereShown = _areRulesShown;
        SetRules(false);
        return wereShown;
    }

    private void SetRules(bool show)
    {
        if (_areRulesShown == show)
            return;
        _areRulesShown = show;
        view.Rules.SetRules(show, animated: true);
        view.InfoButton.With(show ? Art.Icons.Close : Art.Lobby.Info);
    }

    private void Focus()
    {
        if (shop.CategoryFocus.Value is { } name && view.FocusAtCategory(name))
            shop.CategoryFocus.Value = null;
    }

    private void Add(int index, Category category) => view.Insert(index, new CategoryView(category, Buy, Watch));

    private void Show(bool isNew)
    {
        _shown = shop.CurrentSection.Value;
        view.SetSection(_shown, isNew);
    }

    private void Buy(ShopItem item)
    {
        switch (item.Action)
        {
            case StoreActions.ShowChest:
                openChestInfo.Run(item.Name);
                break;
            case StoreActions.ForMoney when showPasses.Sells(item.ProductId):
                showPasses.Execute();
                break;
            case StoreActions.ForMoney:
                item.IsPurchasing.Value = true;
                signals.Fire(new PressBuySignal(item.ProductId));
                break;
            case StoreActions.ForGold:
                purchaseLot.Run(item.ProductId);
                break;
        }
    }

    private void Watch(ShopItem item) => watchAdvert.Execute(item.ProductId, CancellationToken.None).Detach();
}
