namespace Components.ShopRewards;

/// <summary>Shows what the player was given: a card for each thing, and below them what was paid for those he had already.</summary>
[Scene(SceneNames.Popup_ShopRewards)]
public sealed class ShopRewardsPopupScene() : PopupScene(View.PageWidth, 1920, hasSheet: false)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Rays").Centre(2300, 2300, 0, 130).Rays().Alpha = 0.45f;
        popup.Child("Title").Place(60, 160, 960, 140).Term(Captions.ShopRewards.Title, Letters.Result(Ramp.Coral));
        var reason = popup.Child("Reason").Place(60, 298, 960, 60);
        reason.Term(Captions.ShopRewards.FromEvents, Letters.HeadingOnDark.Sized(38));
        var collected = popup.Child("Collected").Place(56, 1250, 968, 250);
        collected.Panel(Plates.Dark);
        collected.Child("Why").Place(40, 16, 888, 60).Term(Captions.ShopRewards.PaidOut, Letters.CaptionOnDark.Sized(34));
        return new ShopRewardsPopupInstaller(new ShopRewardsPopupView(popup.Child("Purchased").Place(40, 340, 1000, 880), collected.Child("Items").Fill(30, 84, 30, 24))
        {
            Reason = reason,
            ButtonBack = popup.Child("Back").Place(32, 34, 104, 104).RoundButton(Ramp.Purple, Art.Icons.Back).Sounding(),
            ButtonOk = popup.Child("Ok").Place(140, 1580, 800, 150).PushButton(Ramp.Green, Captions.ShopRewards.Ok, 68).Sounding(Sounds.RewardCollect).ByEnter(),
        });
    }
}

public sealed class ShopRewardsPopupInstaller(ShopRewardsPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<UnifiedRewardsPresenter>().AsInterfaces();
        bind.Popup<IUnifiedRewardsPopupSequence, UnifiedRewardsPopupSequence, UnifiedRewardsActionSource, UnifiedRewardsAction>(closed: UnifiedRewardsAction.Close);
    }
}
