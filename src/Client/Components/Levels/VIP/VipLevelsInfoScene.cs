using static Core.VIPLevelsBarNavigationSignal;

namespace Components.VIP;

/// <summary>One level of the club at a time; the bar at the foot leads through them.</summary>
[Scene(SceneNames.VIPLevelsInfo)]
public sealed class VipLevelsInfoScene() : PopupScene(1000, 1390, up: -36, layer: Layers.Screens)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Crown").Fasten(Anchors.Top, 0, 66, 210, 190).Picture(Art.Icons.Crown);
        var title = popup.Child("Ribbon").Fasten(Anchors.Top, 0, -30, 800, 108).Ribbon(Ramp.Rose, "", 50);
        var column = popup.Child("Column").Fasten(Anchors.Top, 0, -112, 920, 0);
        column.Pivot = new Vector2(0.5f, 1);
        column.Add(new Line { IsColumn = true, FitsContent = true, Gap = 20, Align = Align.Top });
        return new VIPLevelsInfoInstaller(new VIPLevelInfoView
        {
            LevelLabel = title,
            VIPLevelRewards = Rewards(column, "LevelRewards", Captions.Vip.LevelRewards),
            VIPChestRewards = Rewards(column, "ChestRewards", Captions.Vip.DailyChest),
            VIPPerkContainer = Perks(column),
            BackButton = popup.CloseButton().Sounding(),
        });
    }

    private static RewardRow Rewards(Node column, string name, string caption)
    {
        var block = column.Child(name).Centre(920, 360);
        Heading(block, caption);
        return block.Child("Rewards").Place(0, 60, 920, 290).Add<RewardRow>();
    }

    private static Node Perks(Node column)
    {
        Heading(column.Child("PerksHeading").Centre(920, 50), Captions.Vip.Perks);
        var perks = column.Child("Perks").Centre(920, 0);
        perks.Add(new Line { IsColumn = true, FitsContent = true, Gap = 14, Align = Align.Top });
        return perks;
    }

    private static void Heading(Node block, string caption) => block.Child("Caption").Place(0, 0, 920, 50).Term(caption, Letters.Word.Sized(36));
}

public sealed class VIPLevelInfoView
{
    public required Label LevelLabel { get; init; }
    public required RewardRow VIPLevelRewards { get; init; }
    public required RewardRow VIPChestRewards { get; init; }
    public required Node VIPPerkContainer { get; init; }
    public required PushButton BackButton { get; init; }

    public void Show(VIPLevelModel level)
    {
        LevelLabel.Term(Captions.Vip.RewardsOfLevel, level.VIPLvl);
        VIPLevelRewards.Node.Parent!.Active = level.LevelRewards.Count > 0;
        VIPLevelRewards.Setup(level.LevelRewards);
        VIPChestRewards.Setup(level.FreeChestRewards);
        foreach (var old in VIPPerkContainer.Children.ToArray())
            old.Destroy();
        foreach (var perk in level.Perks)
        {
            var line = VIPPerkContainer.Child("Perk").Centre(860, 92);
            line.Panel(LobbyPlates.Fact);
            line.Child("Logo").Fasten(Anchors.Left, 62, 0, 70, 70).LoadedPicture().AssetName = perk.stringKey;
            var text = line.Child("Text").Fill(left: 116, right: 24).Label("", Letters.Body.Sized(34));
            text.Align = Align.Left;
            text.Term(perk.stringKey, perk.value);
        }
    }
}

public enum VIPLevelsInfoAction { Close }

/// <summary>What the player does on the screen beside browsing.</summary>
public sealed class VIPLevelsInfoActionSource : ScopedCompletionSource<VIPLevelsInfoAction>;

public sealed class VIPLevelsInfoSequence : PopupSequence<VIPLevelsInfoAction>;

/// <summary>Begins with the player's own level.</summary>
public sealed class VIPLevelsInfoPresenter(VIPLevelInfoView view, VIPModel vip, IPlayerGlobalData player, VIPLevelsInfoActionSource actionSource, Signals signalBus) : IInitialize
{
    private int _index;

    public void Initialize()
    {
        view.BackButton.Clicked += () => actionSource.TrySetResult(VIPLevelsInfoAction.Close);
        Show(vip.Levels.FindIndex(level => level.VIPLvl == player.VIPLevel));
    }

    public void Browse(VIPLevelsBarNavigationSignal signal) => Show(signal.NavigationType switch
    {
        VIPLevelsBarButton.ToFirst => 0,
        VIPLevelsBarButton.ToPrevious => _index - 1,
        VIPLevelsBarButton.ToNext => _index + 1,
        _ => vip.Levels.Count - 1,
    });

    private void Show(int index)
    {
        if (vip.Levels.Count == 0)
            return;
        _index = Math.Clamp(index, 0, vip.Levels.Count - 1);
        view.Show(vip.Levels[_index]);
        signalBus.Fire(new SetVIPLevelsBarSignal { FirstLevel = vip.Levels[0].VIPLvl, CurrentLevel = vip.Levels[_index].VIPLvl, LastLevel = vip.Levels[^1].VIPLvl });
    }
}

public sealed class VIPLevelsInfoInstaller(VIPLevelInfoView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<VIPLevelsInfoPresenter>().AsAll();
        bind.Popup<VIPLevelsInfoSequence, VIPLevelsInfoActionSource, VIPLevelsInfoAction>(closed: VIPLevelsInfoAction.Close);
        bind.On<VIPLevelsBarNavigationSignal>().Calls<VIPLevelsInfoPresenter>((presenter, signal) => presenter.Browse(signal));
        bind.On<SceneActivatedSignal>().Here().Does(container => container.Signals.Fire(SetBottomBarSignal.VIPLevels));
        bind.On<SceneDeactivatedSignal>().Here().Does(container => container.Signals.Fire(SetBottomBarSignal.Main));
    }
}
