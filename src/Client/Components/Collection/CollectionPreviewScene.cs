namespace Components.Collection;

/// <summary>One cup or die from near: to turn in the hand, and to throw with if it is whole. It lies over the collection, which stays as it is.</summary>
[Scene(SceneNames.Collection_Preview)]
public sealed class CollectionPreviewScene() : ScreenScene(Layers.Popups)
{
    protected override Installer Build(Node page, Canvas canvas)
    {
        canvas.IsOpaque = true;
        var ground = canvas.Backdrop("Ground").Panel(CollectionPlates.Ground(Ramp.Purple));
        ground.Node.Hit = true;
        page.Child("Rays").Fasten(Anchors.Top, 0, -790, 2300, 2300).Panel(Plates.Rays).Alpha = 0.45f;

        var rarity = page.Child("Rarity").Fasten(Anchors.Top, 0, -85, 440, 66);
        var ribbon = page.Child("Ribbon").Fasten(Anchors.Top, 0, -234, 720, 112);
        var glow = page.Child("Glow").Centre(1300, 1300, 0, 220).Panel(Plates.Glow);
        var halo = page.Child("Halo").Centre(1000, 1000, 0, 220).Panel(CollectionPlates.Halo);
        var stage = page.Child("Stage").Fasten(Anchors.Middle, 0, 170, 740, 860).Add<ItemStage>();
        foreach (var side in new[] { -1, 1 })
            page.Child("Arrow").Centre(74, 176, side * 428, -130).Picture(Art.TurnArrow).Node.Scale = new Vector2(-side, 1);
        page.Child("Sparkle").Centre(820, 820, 0, 200).Figure(Figures.Sparkle.File, Figures.Sparkle.Loop);
        page.Child("Drag").Fasten(Anchors.Middle, 0, -318, 800, 50).Term(Captions.Collection.Drag, Letters.CaptionOnDark.Sized(32));

        var panel = page.Child("Panel").Fasten(Anchors.Bottom, 0, 415, 960, 330);
        panel.Panel(Plates.Cream);
        var tile = panel.Child("Picture").Place(40, 44, 220, 236);
        tile.Panel(Plates.Tile);
        panel.Child("Parts").Place(296, 56, 400, 50).Term(Captions.Collection.Parts, Letters.Word).Align = Align.Left;
        var complete = panel.Child("Complete").Place(296, 192, 400, 90).Label("", Letters.Heading.Sized(38), Fit.Wrap);
        complete.Align = Align.Left;
        var reward = panel.Child("Reward").Place(724, 54, 200, 216);
        reward.Panel(Plates.Sunken);
        reward.Child("Name").Place(12, 14, 176, 40).Term(Captions.Rewards, Letters.Caption.Sized(28));

        var view = new PreviewView
        {
            Ground = ground,
            RarityContainer = rarity.Panel(CollectionPlates.Pill(Ramp.Purple)),
            TextTopLeft = rarity.Child("Text").Fill(24, 0, 24, 4).Label("", Ramp.Purple.Text(36)),
            Banner = ribbon.Panel(Plates.Ribbon(Ramp.Purple)),
            TextTopBanner = ribbon.Child("Title").Fill(30, 0, 30, 8).Label("", Ramp.Purple.Text(62)),
            Glow = glow,
            Halo = halo,
            Stage = stage,
            SmallPreview = tile.Child("Preview").Fill(22).SmallLoadedPicture(),
            Progress = panel.Child("Progress").Place(296, 114, 400, 60).Add(new Bar(Ramp.Purple)),
            Way = complete,
            RewardContainer = reward,
            RewardIcon = reward.Child("Icon").Place(54, 58, 92, 92).Picture(Art.Icons.Chips),
            RewardText = reward.Child("Amount").Place(12, 152, 176, 54).Label("", Letters.Number),
            EscapeButton = page.Child("Back").Place(32, 32, 104, 104).RoundButton(Ramp.Purple, Art.Icons.Back).Sounding(),
            SelectButton = page.Child("Select").PlaceLow(140, 68, 800, 136).PushButton(Ramp.Green, Captions.Collection.Select, 66).Sounding(Sounds.ButtonPlasticClick).ByEnter(),
        };
        return new CollectionPreviewInstaller(view);
    }
}

public sealed class PreviewView
{
    public required Image Ground { get; init; }
    public required Image RarityContainer { get; init; }
    public required Label TextTopLeft { get; init; }
    public required Image Banner { get; init; }
    public required Label TextTopBanner { get; init; }
    public required Image Glow { get; init; }
    public required Image Halo { get; init; }
    public required ItemStage Stage { get; init; }
    public required SpriteLoader SmallPreview { get; init; }
    public required Bar Progress { get; init; }

    /// <summary>That all parts are there, or where they are to be had.</summary>
    public required Label Way { get; init; }
    public required Node RewardContainer { get; init; }
    public required Image RewardIcon { get; init; }
    public required Label RewardText { get; init; }
    public required PushButton EscapeButton { get; init; }
    public required PushButton SelectButton { get; init; }

    private Tween? _glowSequence;

    public void Show(CollectionItem item)
    {
        SetRarityInfo(item.Rarity);
        TextTopBanner.Term(item.Name);
        (SmallPreview.DefaultAssetName, SmallPreview.AssetName) = (ItemStage.AnyItem, item.Preview);
        SetCurrentProgress(item.CurrentProgress, item.TotalProgress, item.Rarity);
        SetRewardTextInfo(item.RewardAmount, item.RewardType);
        Stage.Show(item.ModelPreview, item.Preview);
    }

    public void SetState(CollectionItemState state)
    {
        SelectButton.Interactable = state == CollectionItemState.Unlocked;
        SelectButton.Label.Term(state == CollectionItemState.Selected ? Captions.Collection.Selected : Captions.Collection.Select);
        _glowSequence?.Stop();
        Glow.Node.Scale = Halo.Node.Scale = Vector2.Zero;
        if (state == CollectionItemState.Selected)
            _glowSequence = new Timeline()
                .At(0, Glow.Node.ScaleTo(1, 1.4).Ease(Ease.OutSine))
                .At(0, Halo.Node.ScaleTo(1, 0.84).Ease(Ease.OutSine))
                .On(Stage.Node);
    }

    private void SetRarityInfo(string rarity)
    {
        var ramp = Rarity.Of(rarity);
        Ground.Sprite = CollectionPlates.Ground(ramp);
        Banner.Sprite = Plates.Ribbon(ramp);
        RarityContainer.Sprite = CollectionPlates.Pill(ramp);
        TextTopLeft.Style = ramp.Text(TextTopLeft.Size);
        TextTopBanner.Style = ramp.Text(TextTopBanner.Size);
        Progress.Ramp = ramp;
        RarityContainer.Node.Active = rarity.Length > 0;
        TextTopLeft.Term($"{rarity.ToLowerInvariant()} item");
    }

    private void SetCurrentProgress(int owned, int total, string rarity)
    {
        Progress.Progress = total > 0 ? (float)owned / total : 1;
        Progress.Label.Text = $"{owned:00}/{total:00}";
        var isComplete = owned >= total;
        Way.Style = isComplete ? Letters.Heading.Sized(38).In(Ink.WonOnCream) : Letters.Body.Sized(32).In(Ink.CocoaSoft);
        Way.Term(isComplete ? Captions.Collection.Complete : rarity.ToLowerInvariant() switch
        {
            "unique" => Captions.Collection.FromSeasons,
            "vip" => Captions.Collection.FromClub,
            _ => Captions.Collection.FromChests,
        });
    }

    private void SetRewardTextInfo(int amount, RewardType type)
    {
        RewardContainer.Active = amount > 0;
        RewardText.Number(amount);
        RewardIcon.Sprite = GameLoop.Current.Pictures[type == RewardType.PowerDice ? Art.Icons.PowerDie : Art.Icons.Chips];
    }
}

public sealed class CollectionPreviewPresenter(CollectionModel model, PreviewView view, Signals signals) : DisposablePresenter, IInitialize
{
    private IDisposable? _selection;

    public void Initialize()
    {
        view.EscapeButton.Clicked += () => signals.Fire(HardwareBackPressSignal.Instance);
        view.SelectButton.Clicked += () => signals.Fire<SelectCollectionItemSignal>();
        disposables.Add(model.CurrentItemPreview.Subscribe(Show));
        disposables.Add(Disposable.Create(() => _selection?.Dispose()));
    }

    private void Show(CollectionItem? item)
    {
        _selection?.Dispose();
        if (item == null)
            return;
        view.Show(item);
        _selection = item.IsSelected.Subscribe(_ => view.SetState(item.State));
    }
}

public sealed class EscapeCollectionItemPreviewCommand(SceneTransitionController scenes) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Collection_Preview;

    public override ExecutionResult Execute()
    {
        scenes.Deactivate(SceneNames.Collection_Preview, false);
        return ExecutionResult.Success;
    }
}
