namespace Components.VIP;

public sealed record VipWindowView(VipBannerView Banner, VipLevelsView Levels);

/// <summary>
/// Shows the club as it is for the player. Points that he hasn't seen yet, from elsewhere or bought here, take his picture
/// further while he watches.
/// </summary>
public sealed class VipWindowPresenter(
    VipWindowView view, VIPModel vip, IReactivePlayerGlobalData player, IAvatarLoader avatarLoader, VipProgressCache cache,
    VipPurchases purchases, ShowVipShelfCommand showShelf, SceneTransitionController scenes,
    ISoundPlayer sounds, Clock clock, SceneScopeCancellationSource scope) : DisposablePresenter, IInitialize
{
    private const double PauseBeforeWalk = 1;
    private const double FollowTime = 0.5;
    private const double StepTime = 1;

    private VipStanding _shown;
    private bool _isMember;

    public void Initialize()
    {
        view.Levels.Setup(vip.Levels);
        _shown = cache.Shown;
        if (!_shown.IsBehind(Now))
            cache.Shown = _shown = Now;
        disposables.Add(vip.Membership.Subscribe(lot => (view.Banner.Price, view.Banner.Days) = (lot?.Price ?? 0, lot?.Amount ?? 0)));
        disposables.Add(player.MembershipTimeLeft.Subscribe(ShowMembership));
        ShowLevels();
        view.Levels.Follow(_shown.Level, _shown.Points);

        disposables.Add(player.AvatarUrl.Subscribe(url => avatarLoader.Load(url, view.Levels.Avatar.Picture, true, BuiltInAvatar.Round)));
        disposables.Add(player.VIPLevel.Subscribe(_ => view.Banner.SetupRewards(GetBannerRewards())));
        disposables.Add(vip.VipPointsLot.Subscribe(ShowPointsLot));
        disposables.Add(vip.ResetOfferTimerReactive.Subscribe(ShowOfferTimer));

        view.Banner.BuyButton.Clicked += () => purchases.BuyVipOffer().Detach();
        view.Banner.ShopButton.Clicked += () => showShelf.Execute().Detach();
        view.Banner.InfoButton.Clicked += () => scenes.LoadAndActivate(SceneNames.VipInfo);
        view.Levels.BuyPointsButton.Clicked += purchases.AskToBuyVipPoints;
    }

    /// <summary>The window is seen: from now on every new point is.</summary>
    public void Begin()
    {
        disposables.Add(player.VIPLevel.Subscribe(_ => Walk().Detach()));
        disposables.Add(player.VIPPointsOnLevel.Subscribe(_ => Walk().Detach()));
    }

    private async Task Walk()
    {
        // One that is hidden while it still appears reports that it is shown, too.
        if (purchases.IsWalking || !scope.IsAlive)
            return;
        purchases.IsWalking = true;
        var token = scope.Token;
        try
        {
            await clock.Seconds(PauseBeforeWalk, token);
            if (!IsBehind)
                return;
            await view.Levels.Follow(_shown.Level, _shown.Points, FollowTime).Done(token);
            while (IsBehind)
                await Step(token);
            cache.Shown = _shown;
        }
        finally
        {
            purchases.IsWalking = false;
        }
    }

    private VipStanding Now => new(player.VIPLevel.Value, player.VIPPointsOnLevel.Value);

    /// <summary>At the last level there is no further way.</summary>
    private bool IsBehind => _shown.Level < vip.Levels.Count && _shown.IsBehind(Now);

    private async Task Step(CancellationToken token)
    {
        var required = vip.GetRequiredVipPoints(_shown.Level);
        var to = Now.Level > _shown.Level ? required : Math.Min(Now.Points, required);
        await view.Levels.Walk(_shown.Level, _shown.Points, to, StepTime).Done(token);
        var isReached = Now.Level > _shown.Level;
        _shown = isReached ? new VipStanding(_shown.Level + 1, 0) : _shown with { Points = to };
        ShowLevels();
        if (!isReached)
            return;
        sounds.Play(Sounds.RewardShowed);
        view.Levels.Celebrate(_shown.Level);
    }

    private void ShowLevels() => view.Levels.Show(_shown.Level, _shown.Points, _isMember);

    private void ShowMembership(int seconds)
    {
        view.Banner.SetVipTimer(seconds);
        if (_isMember == seconds > 0)
            return;
        _isMember = seconds > 0;
        if (!purchases.IsWalking)
            ShowLevels();
    }

    private void ShowPointsLot(VipLot? lot)
    {
        view.Levels.BuyPointsButton.Interactable = lot is { IsActive: true };
        view.Levels.BuyPointsButton.Label.Text = $"+{lot?.Amount}";
    }

    private void ShowOfferTimer(int seconds)
    {
        view.Banner.State = seconds > 0 ? VipBannerView.BuyState.Bought : VipBannerView.BuyState.Idle;
        view.Banner.ResetTimer = TimeSpan.FromSeconds(seconds);
    }

    /// <summary>All that the levels up to the player's have brought and bring, equal things added up.</summary>
    private List<Reward> GetBannerRewards()
    {
        var rewards = new OrderedDictionary<string, Reward>();
        foreach (var level in vip.Levels.Where(level => level.VIPLvl <= player.VIPLevel.Value))
        {
            foreach (var reward in level.LevelRewards.Concat(level.FreeChestRewards))
                if (!rewards.TryAdd(reward.Name!, reward.Clone()))
                    rewards[reward.Name!].Value += reward.Value;
            foreach (var perk in level.Perks)
            {
                rewards.TryAdd(perk.stringKey, new Reward { RewardType = RewardType.Perk, Name = perk.stringKey, Value = 1 });
                rewards[perk.stringKey].Value = Math.Max(rewards[perk.stringKey].Value, perk.value);
            }
        }
        return [.. rewards.Values];
    }
}
