using Protocol.Lobby;

namespace Components.BattlePass;

/// <summary>A die or a cup that can't be had yet, to be turned in the hand, and what opens it.</summary>
[Scene(SceneNames.BP_RewardPreview_Popup)]
public sealed class BPRewardPreviewPopupScene() : PopupScene(880, 1240)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        var stage = popup.Child("Stage").Place(28, 28, 824, 700);
        stage.Panel(SeasonPlates.Stage);
        return new BPRewardPreviewInstaller(new BPRewardPreviewPopupView
        {
            Stage = stage.Child("Item").Centre(560, 640, 0, 10).Add<ItemStage>(),
            ItemTextLabel = popup.Child("Ribbon").Place(90, 676, 700, 112).Ribbon(Ramp.Coral, "", 56),
            DescriptionTextLabel = popup.Child("Description").Place(70, 820, 740, 150).Label("", Letters.Body.Sized(40), Fit.Wrap),
            ActivateButton = popup.Child("Activate").Place(60, 1000, 760, 144).Add(new PushButton(Ramp.Green, 62)).With(Art.Season.GoldenPass).Sounding(Sounds.ButtonPlasticClick).ByEnter(),
            CloseButton = popup.CloseButton().Sounding(),
        });
    }
}

public sealed class BPRewardPreviewPopupView
{
    public required ItemStage Stage { get; init; }
    public required Label ItemTextLabel { get; init; }
    public required Label DescriptionTextLabel { get; init; }
    public required PushButton ActivateButton { get; init; }
    public required PushButton CloseButton { get; init; }

    /// <param name="unlocked">No pass is needed, or the player has one.</param>
    public void SetItem(BattlePassReward reward, int level, bool unlocked, bool canBuy)
    {
        Stage.Show(reward.Model!, reward.Name!);
        ItemTextLabel.Term(reward.Term);
        var terms = GameLoop.Current.Terms;
        var when = terms.Text(unlocked ? Captions.Season.AtThisLevel : Captions.Season.WithGoldenPass, "").Trim();
        DescriptionTextLabel.Text = $"{terms.Text(Captions.Locked, level)}\n{when}";
        ActivateButton.Label.Term(Captions.Season.Activate);
        ActivateButton.Node.Active = !unlocked && canBuy;
    }
}

public sealed class BPRewardPreviewInstaller(BPRewardPreviewPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<BPRewardPreviewPresenter>().AsInterfaces();
        bind.Popup<BPSeasonPassPreviewRewardSequence, BPRewardPreviewActionSource, BPRewardPreviewActionSource.Action>(closed: BPRewardPreviewActionSource.Action.Close);
    }
}

public sealed class BPRewardPreviewActionSource : ScopedCompletionSource<BPRewardPreviewActionSource.Action>
{
    public enum Action { Close = 0, PurchasePass = 1 }
}

public sealed class BPRewardPreviewPresenter(BPRewardPreviewPopupView view, BPRewardPreviewActionSource actionSource, BattlePass battlePass) : IInitialize
{
    public void Initialize()
    {
        view.CloseButton.Clicked += () => actionSource.TrySetResult(BPRewardPreviewActionSource.Action.Close);
        view.ActivateButton.Clicked += () => actionSource.TrySetResult(BPRewardPreviewActionSource.Action.PurchasePass);
        if (battlePass.Shown is { Model: not null } reward)
            view.SetItem(reward, battlePass.FindRewardLine(reward)?.Level ?? 0, battlePass.HasGoldenPass.Value || !reward.IsGolden, !battlePass.IsOver);
    }
}

/// <summary>The passes take its place.</summary>
public sealed class BPSeasonPassPreviewRewardSequence(BattlePass battlePass, SceneTransitionController scenes) : PopupSequence<BPRewardPreviewActionSource.Action>
{
    protected override Task<bool> Handle(BPRewardPreviewActionSource.Action answer, CancellationToken token)
    {
        if (answer == BPRewardPreviewActionSource.Action.PurchasePass && battlePass is { PremiumPassType.Value: PremiumPassTypes.None, IsOver: false })
            scenes.LoadAndActivate(SceneNames.BP_SeasonOffer_Popup);
        return Task.FromResult(false);
    }
}
