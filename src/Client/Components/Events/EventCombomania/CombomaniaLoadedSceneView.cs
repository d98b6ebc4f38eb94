using Protocol.Lobby;

namespace Components.Events.Combomania;

public static class CombomaniaTab
{
    public const int Main = 0;
    public const int Leaderboard = 1;
}

/// <summary>What the flag on the leaderboard's tab says.</summary>
public enum LeaderboardNotificationType
{
    Disabled = 0,

    /// <summary>The leaderboard has opened, and the player hasn't looked yet.</summary>
    StageOpened = 1,
    CollectRewards = 2,
}

/// <summary>The look of a run, on two pages: the levels with their rewards, and the leaderboard.</summary>
public sealed class CombomaniaLoadedSceneView : BlueprintView
{
    private const double Switch = 0.1;

    /// <summary>From the passing of one level to that of the next.</summary>
    private const double Interval = 1.5;
    private const double Begins = 0.3;

    private readonly Group[] _pages = new Group[2];
    private Group _tabsGroup = null!;
    private Node _flag = null!;
    private Label _flagLabel = null!;
    private Node _prize = null!;
    private AdvancedSpriteLoader _prizePicture = null!;
    private Label _prizeName = null!;
    private Tween? _switching;

    public Sprite? Sky => Blueprint.Picture("sky");
    public Tabs Tabs { get; private set; } = null!;
    public PushButton PlayButton { get; private set; } = null!;
    public CombomaniaProgressView Progress { get; private set; } = null!;
    public CombomaniaRewardsContentView Rewards { get; private set; } = null!;
    public CombomaniaLeaderboardView Leaderboard { get; private set; } = null!;

    /// <summary>Whether the player may choose the other page.</summary>
    public bool CanSwitch
    {
        set => _tabsGroup.Interactable = value;
    }

    /// <summary>Without a movement.</summary>
    public void SetActiveTab(int tab)
    {
        Tabs.Selected.Value = tab;
        _switching?.Stop(StopAt.End);
    }

    public void SetSecondStageStatus(CombomaniaSecondStageStatus status, bool collected)
    {
        Tabs.Node.Active = status != CombomaniaSecondStageStatus.Unavailable;
        Leaderboard.SetupLeaderboardStatus(status, collected);
    }

    public void SetLeaderboardRewardsNotificationActive(LeaderboardNotificationType type)
    {
        var appears = !_flag.Active && type != LeaderboardNotificationType.Disabled;
        _flag.Active = type != LeaderboardNotificationType.Disabled;
        _flagLabel.Term(type == LeaderboardNotificationType.CollectRewards ? Captions.Combomania.PrizeWaits : Captions.Combomania.NewStage);
        if (appears)
            _flag.Need<Shine>().Play();
    }

    /// <param name="assetName">"D/07" for a die, "C/07" for a cup.</param>
    public void SetupUniqueDice(string assetName)
    {
        _prize.Active = assetName.Length > 0;
        if (assetName.Length == 0)
            return;
        _prizePicture.AssetName = assetName;
        _prizeName.Term(Captions.Combomania.MainPrize, NameOf(assetName));
    }

    /// <summary>Leads from what is shown to how the player stands now, level by level.</summary>
    public Tween SyncProgressAndRewards(CombomaniaState state)
    {
        var (shown, now) = (Progress.Level, new Progress(state.Points, state.Required));
        var passed = state.Level + 1 - shown;
        var way = new Timeline();
        if (passed < 0)
        {
            Progress.SetProgress(now, state.Level);
            Update(0, state.Levels.Count - 1);
            return way;
        }
        for (var i = 0; i < passed; i++)
        {
            var (begin, level) = (Begins + i * Interval, shown - 1 + i);
            way.At(begin, Progress.Fill(out var seconds, isFirst: i == 0));
            way.Call(begin + seconds, () => Update(level, level));
            way.Call(begin + Interval - 0.01, () => Progress.Next(level + 2));
        }
        if (passed > 0 || Progress.Shown != now)
            way.At(Begins + passed * Interval, Progress.FillTo(now, isNew: passed > 0));
        way.Then(() => Update(0, state.Levels.Count - 1));
        return way.On(Node);

        void Update(int first, int last)
        {
            for (var level = first; level <= last; level++)
                Rewards.UpdateRewardByIndex(level, CombomaniaCache.Of(state.IsReached(level), state.Levels[level].IsClaimed));
        }
    }

    protected override void Build(Blueprint blueprint)
    {
        Node.Fill();
        // What a higher window has more than the lowest lies above and below.
        var levels = Node.Child("Levels").Fasten(new Anchors(0, 0.5f, 1, 0.5f), 0, 0, 0, 1920);
        _prize = levels.Child("Prize").Place(60, 330, 960, 234);
        BuildPrize();
        Progress = levels.Child("Progress").Place(60, 578, 960, 128).Add<CombomaniaProgressView>();
        Rewards = levels.Child("Rewards").Place(60, 730, 960, 798).Add<CombomaniaRewardsContentView>();
        Leaderboard = Node.Child("Leaderboard").Fill(40, 330, 40, 350).Add<CombomaniaLeaderboardView>();
        _pages[CombomaniaTab.Main] = levels.Add<Group>();
        _pages[CombomaniaTab.Leaderboard] = Leaderboard.Node.Add<Group>();

        PlayButton = Node.Child("Play").PlaceLow(160, 114, 760, 186).PrimaryButton(Captions.Lobby.Play, 100).Sounding(Sounds.ButtonPlasticClick).ByEnter();
        Tabs = Node.Child("Tabs").Place(90, 196, 900, 100).Add(new Tabs(Captions.Combomania.Levels, Captions.Combomania.Leaderboard)
        {
            Pictures = [Art.Icons.Gift, Art.Icons.Leaderboard], TextSize = 40,
        });
        _tabsGroup = Tabs.Node.Add<Group>();
        _flag = Node.Child("Flag").Place(712, 166, 176, 52);
        _flag.Angle = 4;
        _flag.Panel(CombomaniaPlates.Flag);
        _flag.Add(new Shine { Pause = 4 });
        _flagLabel = _flag.Child("Text").Fill(10, 0, 10, 4).Label("", Ramp.Coral.Text(30));
        _flag.Active = false;
        Tabs.Selected.Subscribe(SwitchTo);
    }

    private static string NameOf(string assetName)
    {
        if (assetName.Split('/') is not [var kind, var number])
            return assetName;
        var key = kind.StartsWith('C') ? $"cp/c{number.TrimStart('0')}" : $"dc/d{number}";
        return GameLoop.Current.Terms.Find(key) ?? assetName;
    }

    private void BuildPrize()
    {
        _prize.Panel(CombomaniaPlates.Prize);
        _prize.Child("Light").Centre(360, 330, -350).Panel(Plates.Glow).Alpha = 0.6f;
        _prizePicture = _prize.Child("Picture").Centre(250, 250, -350).LoadedPicture();
        _prizeName = _prize.Child("Name").Place(276, 36, 656, 96).Label("", EventRamps.Combomania.Text(50), Fit.Wrap);
        var bonus = _prize.Child("Bonus").Place(278, 138, 654, 56).Term(Captions.Combomania.OnlyHere, Letters.Word.Sized(34).In(CombomaniaPlates.PrizeText));
        (_prizeName.Align, bonus.Align) = (Align.Left, Align.Left);
    }

    /// <summary>The old page goes first, then the other comes.</summary>
    private void SwitchTo(int tab)
    {
        _switching?.Stop();
        var (chosen, left) = (_pages[tab], _pages[1 - tab]);
        (chosen.TakesInput, left.TakesInput) = (true, false);
        if (!Node.IsAwake)
        {
            (chosen.Alpha, left.Alpha) = (1, 0);
            return;
        }
        _switching = new Timeline().At(0, left.FadeTo(0, Switch)).At(Switch, chosen.FadeTo(1, Switch)).On(Node);
    }
}

/// <summary>The level in progress, and how far it is.</summary>
public sealed class CombomaniaProgressView : Component
{
    private const double FullFill = 1.1;
    private const double LabelHides = 0.1;

    private Bar _bar = null!;
    private Node _star = null!;
    private Label _levelLabel = null!;

    /// <summary>From 1.</summary>
    public int Level { get; private set; } = 1;
    public Progress Shown { get; private set; }

    /// <param name="level">From 0.</param>
    public void SetProgress(Progress progress, int level)
    {
        Level = Math.Max(level, 0) + 1;
        Shown = progress;
        _levelLabel.Number(Level);
        _bar.Progress = progress.Normalized;
        Write(progress.Current, progress.Required);
    }

    /// <summary>The level fills up.</summary>
    /// <param name="isFirst">From where it stands; otherwise from nothing.</param>
    public Tween Fill(out double seconds, bool isFirst)
    {
        seconds = FullFill * Math.Max(0.2, isFirst ? 1 - Shown.Normalized : 1);
        return new Timeline().At(0, _bar.Label.FadeTo(0, LabelHides)).At(0, _bar.RunTo(1, seconds).Ease(Ease.InOutQuad));
    }

    public void Next(int level)
    {
        Level = level;
        Shown = Progress.EmptyProgress;
        _levelLabel.Number(level);
        _bar.Progress = 0;
        _star.ScaleTo(1, 0.35).From(new Vector2(1.35f)).Ease(Ease.OutBack);
    }

    /// <summary>The points of the level in progress come in.</summary>
    /// <param name="isNew">They begin at none.</param>
    public Tween FillTo(Progress progress, bool isNew)
    {
        var from = isNew ? 0 : Shown.Current;
        Shown = progress;
        var seconds = Math.Max(0.3, FullFill * progress.Normalized);
        return new Timeline()
            .At(0, _bar.RunTo(progress.Normalized, seconds).Ease(Ease.OutCubic))
            .At(0, _bar.Label.FadeTo(1, LabelHides))
            .At(0, Tweening.Of(Node, () => from, points => Write(points, progress.Required), progress.Current, seconds).Ease(Ease.OutCubic));
    }

    protected override void Joined()
    {
        _bar = Node.Child("Bar").Place(90, 34, 850, 60).Add(new Bar(EventRamps.Combomania));
        _star = Node.Child("Level").Place(-6, -4, 136, 136);
        _star.Panel(CombomaniaPlates.Level);
        _levelLabel = _star.Child("Number").Fill(20, 20, 20, 24).Label("", EventRamps.Combomania.Text(62));
    }

    private void Write(int points, int required) => _bar.Label.Plain = required > 0 ? $"{points}/{required}" : "";
}
