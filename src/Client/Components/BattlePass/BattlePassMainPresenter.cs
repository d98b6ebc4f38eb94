using Protocol.Lobby;

namespace Components.BattlePass;

/// <summary>Keeps the season's screen in step with the season, and shows the player how he has risen since he was last here.</summary>
public sealed class BattlePassMainPresenter(
    BPView view, BattlePass battlePass, BattlePassResourceProvider resources, BattlePassAutoshowData autoshow, CheckIfClaimableCommand click, CheckForOldSeasonRewards leave,
    SceneTransitionController scenes, ISceneAwaiter awaiter, SceneScopeCancellationSource scope, ISoundPlayer sounds, Signals signals, Clock clock)
    : DisposablePresenter, IInitialize
{
    private bool _areRulesShown;
    private bool _isEntering;
    private CancellationTokenSource? _rise;

    public void Initialize()
    {
        var top = view.TopPanel;
        disposables.Add(resources.IsReady.Subscribe(_ => SetResources()));
        disposables.Add(battlePass.LoadableBundleAddress.Where(address => address.Length > 0).Subscribe(address =>
        {
            top.SeasonName = address;
            view.Rules.Title.Term(address);
        }));
        view.RewardsContent.FocusChanged += view.BottomPreview.OnFocusedLevelChanged;
        disposables.Add(battlePass.Rewards.Subscribe(SetRows));
        disposables.Add(battlePass.Timer.TimeLeftReactive.Subscribe(seconds => top.TimeLeft = seconds));
        disposables.Add(battlePass.Timer.TimeLeftReactive.Changes.Select(seconds => seconds <= 0).DistinctUntilChanged().Subscribe(_ => ShowPass()));
        disposables.Add(battlePass.Level.Subscribe(level => top.Level = level));
        ShowProgress();
        disposables.Add(battlePass.PremiumPassType.Subscribe(_ => ShowPass()));
        disposables.Add(battlePass.HasGoldenPass.Subscribe(_ => view.RewardsContent.Refresh()));
        disposables.Add(battlePass.ClaimableRewardsCount.Subscribe(_ => view.RewardsContent.Refresh()));

        top.ButtonBack.Clicked += () => signals.Fire(new HardwareBackPressSignal());
        top.ButtonInfo.Clicked += () => SetRules(true);
        top.ButtonBuy.Clicked += ShowOffer;
        view.Rules.Beside.Clicked += () => SetRules(false);
        view.Rules.Close.Clicked += () => SetRules(false);
        view.RewardsContent.Clicked += item => click.Run(item);
        view.RewardsContent.AdvertisementButton.Clicked += () => scenes.LoadAndActivate(SceneNames.Popup_BattlePassSpeedUpOffer);
        view.BottomPreview.InteractButton.Clicked += () => view.RewardsContent.ScrollTo(view.BottomPreview.Row);
        view.RewardsContent.Reached += () => sounds.Play(Sounds.StarAppear);
        view.Track.DragBegan += view.Description.Hide;
    }

    public override void Dispose()
    {
        Token.End(ref _rise);
        base.Dispose();
    }

    /// <summary>The screen begins to appear, as the player has last seen it: one level lower if there is a new one.</summary>
    public void Prepare()
    {
        var index = battlePass.LargestOpenRewardIndexFromLevel(battlePass.Level.Value);
        if (battlePass.LastLevelSeenByPlayer != battlePass.Level.Value && index > 0)
            index--;
        view.RewardsContent.SetCurrentLevel(index);
        view.RewardsContent.SetScrollAt(index);
        view.RewardsContent.SetAdvertisementActiveAtIndex(-1);
    }

    /// <summary>The screen is there: first what somebody has promised, then how far the player has come.</summary>
    public void Enter() => EnterAsync().Detach();

    /// <summary>The server has told something new.</summary>
    public void Update()
    {
        view.RewardsContent.Refresh();
        ShowPass();
        ShowProgress();
        if (!_isEntering && scenes.IsActive(SceneNames.BattlePassMainScreen))
            ShowRise().Detach();
    }

    public void SetRules(bool show)
    {
        if (_areRulesShown == show)
            return;
        _areRulesShown = show;
        view.Rules.SetRules(show);
    }

    public void GoBack()
    {
        if (_areRulesShown)
            SetRules(false);
        else
            leave.Run();
    }

    private async Task EnterAsync()
    {
        if (!scope.IsAlive)
            return;
        var token = scope.Token;
        _isEntering = true;
        try
        {
            autoshow.SetCurrentUtcAsLastShownDate(battlePass.LoadableBundleAddress.Value);
            if (battlePass is { ShouldShowBattlePassOffer: true, HasGoldenPass.Value: false, IsOver: false })
            {
                var gone = awaiter.WaitForDeactivateScene(SceneNames.BP_SeasonOffer_Popup, token);
                ShowOffer();
                await gone;
            }
        }
        finally
        {
            _isEntering = false;
        }
        await ShowRise();
    }

    /// <summary>Lets the player see how the last level he has reached opens, once. News on the way begin it anew.</summary>
    private async Task ShowRise()
    {
        if (!scope.IsAlive)
            return;
        var level = battlePass.Level.Value;
        using var life = Token.Link(scope.Token, Token.Renew(ref _rise));
        var index = battlePass.LargestOpenRewardIndexFromLevel(level);
        var content = view.RewardsContent;
        if (battlePass.LastLevelSeenByPlayer != level && index > 0)
        {
            // Not below a popup.
            content.SetCurrentLevel(index - 1);
            await clock.Until(() => scenes.IsTopmost(SceneNames.BattlePassMainScreen), life.Token);
            battlePass.LastLevelSeenByPlayer = level;
            content.SetScrollAt(index - 1);
            await content.ScrollTo(index).Done(life.Token);
            await content.UnlockAt(index).Done(life.Token);
        }
        battlePass.LastLevelSeenByPlayer = level;
        content.SetCurrentLevel(index);
        content.SetAdvertisementActiveAtIndex(battlePass is { AdPointsActive: true, IsOver: false } ? index + 1 : -1);
    }

    private void ShowOffer()
    {
        if (battlePass.PremiumPassType.Value != PremiumPassTypes.None || battlePass.IsOver)
            return;
        battlePass.ShouldShowBattlePassOffer = false;
        scenes.LoadAndActivate(SceneNames.BP_SeasonOffer_Popup);
    }

    private void SetResources()
    {
        view.Banner.Sprite = resources.GetResource<Sprite>(BattlePassResourceNamings.Header);
        view.TopPanel.Logo = resources.GetResource<Sprite>(BattlePassResourceNamings.Logo) ?? GameLoop.Current.Pictures[Art.Season.Points];
    }

    private void SetRows(IReadOnlyList<BattlePassRewardRow> rows)
    {
        view.Description.Hide();
        view.BottomPreview.SetRows(rows);
        view.RewardsContent.SetRows(rows, reward =>
            (battlePass.FindRewardLine(reward) is { } row && battlePass.CanClaim(row, reward), reward.IsGolden && !battlePass.HasGoldenPass.Value));
        view.RewardsContent.SetCurrentLevel(battlePass.LargestOpenRewardIndexFromLevel(battlePass.Level.Value));
        view.RewardsContent.SetAdvertisementActiveAtIndex(-1);
    }

    private void ShowProgress() => view.TopPanel.SetProgress(battlePass.CurrentLevelProgress, battlePass.NextLevelRequirement);

    private void ShowPass()
    {
        var pass = battlePass.PremiumPassType.Value;
        view.TopPanel.BattlePassFinished = battlePass.IsOver;
        view.TopPanel.SetPass(pass == PremiumPassTypes.None && !battlePass.IsOver, pass != PremiumPassTypes.None, pass == PremiumPassTypes.ExtendedPremium);
        if (battlePass.IsOver)
            view.RewardsContent.SetAdvertisementActiveAtIndex(-1);
    }
}
