namespace Components.BattlePass;

/// <summary>The season pass: all its levels and what they bring, on a free and a golden track.</summary>
[Scene(SceneNames.BattlePassMainScreen)]
public sealed class BattlePassScene : ScreenScene
{
    private const float HeaderHeight = 430;
    private const float TrackTop = 538;

    protected override Installer Build(Node page, Canvas canvas)
    {
        page.Child("Ground").Fill().Panel(SeasonPlates.Ground);
        var sky = page.Child("Sky").Place(0, 0, View.PageWidth, HeaderHeight);
        var banner = sky.Child("Banner").Fill().Picture((Sprite?)null);
        sky.Child("Night").Place(0, 0, View.PageWidth, 150).Panel(Plates.Nightfall);
        sky.Child("Horizon").Place(0, HeaderHeight - 190, View.PageWidth, 190).Panel(SeasonPlates.Horizon);
        var track = page.Child("Track").Fill(top: TrackTop).Scroll();
        var view = new BPView
        {
            Banner = banner,
            TopPanel = page.Child("Top").Fill().Add<BPTopPanelView>(),
            Track = track,
            RewardsContent = track.Content.Add(new BPRewardsContentView(track)),
            BottomPreview = page.Child("Ahead").Fill().Add<BPExclusiveItemBottomPreviewView>(),
            Description = page.Child("Description").Fill().Add<BattlePassItemDescriptionPopupView>(),
            Rules = canvas.Node.Child("Rules").Fill().Add<BPRulesView>(),
        };
        return new BattlePassMainScreenInstaller(view);
    }
}

public sealed class BPView
{
    public required Image Banner { get; init; }
    public required BPTopPanelView TopPanel { get; init; }
    public required ScrollView Track { get; init; }
    public required BPRewardsContentView RewardsContent { get; init; }
    public required BPExclusiveItemBottomPreviewView BottomPreview { get; init; }
    public required BattlePassItemDescriptionPopupView Description { get; init; }
    public required BPRulesView Rules { get; init; }
}

public sealed class BattlePassMainScreenInstaller(BPView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<CheckIfClaimableCommand>();
        bind.Single<OfferSpeedUpIfAppropriateCommand>();
        bind.Single<CheckForOldSeasonRewards>();
        bind.Single<LeaveBattlePassCommand>();
        bind.Single<BattlePassMainPresenter>().AsAll();

        bind.On<ActivateSceneSignal>().Here().Calls<BattlePassMainPresenter>((presenter, _) => presenter.Prepare());
        bind.On<SceneActivatedSignal>().Here().Calls<BattlePassMainPresenter>((presenter, _) => presenter.Enter());
        bind.On<DeactivateSceneSignal>().Here().Calls<BattlePassMainPresenter>((presenter, _) => presenter.SetRules(false));
        bind.On<BattlePassInfoUpdatedSignal>().Calls<BattlePassMainPresenter>((presenter, _) => presenter.Update());
        bind.On<SceneDeactivatedSignal>().About(SceneNames.Popup_ShopRewards).Runs<OfferSpeedUpIfAppropriateCommand>();

        // Otherwise it is meant for what lies above.
        bind.On<HardwareBackPressSignal>().Unhandled().When(_ => bind.Container.Get<SceneTransitionController>().IsTopmost(SceneNames.BattlePassMainScreen))
            .Calls<BattlePassMainPresenter>((presenter, press) =>
            {
                press.DidHandle = true;
                presenter.GoBack();
            });
        bind.On<LeaveBattlePassPopupResultSignal>().Calls((container, answer) =>
        {
            container.Get<SceneTransitionController>().Deactivate(SceneNames.SystemMessage, false);
            if (answer.LeaveBattlePass)
                container.Get<LeaveBattlePassCommand>().Run();
        });
    }
}
