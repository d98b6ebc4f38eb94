using Components.Analytics;
using Components.Shop;
using Protocol.Lobby;
using Protocol.Settings;

namespace Components.Events.EndlessRewards;

public enum EndlessRewardsAction { ClaimReward = 0, Back = 1 }

public sealed class EndlessRewardsActionSource : ScopedCompletionSource<EndlessRewardsAction>;

/// <summary>The pier from its opening until the player leaves it or the event begins anew.</summary>
public sealed class EndlessRewardsMainSequenceChain(
    EndlessRewardsView view,
    SceneSkinLoader<EndlessRewardsSkin> skin,
    ServerTalk server,
    StoreCatalogue catalogue,
    IBuyProductCommand buy,
    EventRewards rewards,
    IPlayerGlobalData player,
    IAnalyticEvents analytics,
    ISoundPlayer sounds) : EventScreenSequence<EndlessRewardsAction>, IEventEndlessRewardsMainSequence
{
    private const double SkinPatience = 3;

    private EndlessRewardsConfig _config = new([], 0);

    /// <summary>In the chain, of the first gift that is seen.</summary>
    private int _index;

    protected override bool EndsWithRun => true;

    private EndlessReward Current => _config.Chain[_index];

    protected override async Task<bool> Prepare(CancellationToken token)
    {
        var look = skin.LoadScene("endless_rewards/skin1", SkinPatience, token);
        if (await server.Ask<AskForEndlessRewards, EndlessRewardsNews>(new AskForEndlessRewards(), token) is not { Config: { Chain.Count: > 0 } config })
            return false;
        _config = config;
        if (!await FindPosition(token))
            return false;
        // Without it the gifts lie on a plain sea.
        await look;
        view.Loader.Active = false;
        return true;
    }

    protected override async Task<EventStep> Handle(EndlessRewardsAction action, CancellationToken token)
    {
        if (action != EndlessRewardsAction.ClaimReward)
            return EventStep.Leave;
        using var held = rewards.Hold();
        view.SetWaiting(true);
        bool isMine;
        try
        {
            isMine = Current.ChainItemType == ChainItemType.Purchase ? await Buy(token) : await Claim(token);
        }
        finally
        {
            view.SetWaiting(false);
        }
        if (isMine)
            await StepOn(token);
        return EventStep.Stay;
    }

    private async Task<bool> Claim(CancellationToken token)
    {
        if (await server.Ask<ClaimEndlessReward, EndlessRewardClaimed>(new ClaimEndlessReward(), token) is not { IsGranted: true })
        {
            // The server knows better where he stands.
            await FindPosition(token);
            return false;
        }
        analytics.ChainEventClaim($"{player.PlayerId}", _index);
        await ShowRewards(token);
        return true;
    }

    private async Task<bool> Buy(CancellationToken token)
    {
        if (Current.ProductId is not { } product || !await buy.Execute(product, token))
            return false;
        analytics.ChainEventPurchase($"{player.PlayerId}", _index, product);
        analytics.ChainEventClaim($"{player.PlayerId}", _index);
        await ShowRewards(token);
        return true;
    }

    private async Task ShowRewards(CancellationToken token)
    {
        if (await rewards.Come(token))
            await rewards.Show(token);
    }

    private async Task StepOn(CancellationToken token)
    {
        _index = _config.Next(_index);
        var last = _index;
        for (var i = 1; i < EndlessRewardsView.Length; i++)
            last = _config.Next(last);
        await view.ShowNext(_config.Chain[last], PriceOf(_config.Chain[last]), sounds, token);
    }

    private async Task<bool> FindPosition(CancellationToken token)
    {
        if (await server.Ask<AskForEndlessPosition, EndlessPosition>(new AskForEndlessPosition(), token) is not { } position || position.Index < 0 || position.Index >= _config.Chain.Count)
            return false;
        _index = position.Index;
        Event.TimeRemaining = position.TimeLeft;
        var (gifts, index) = (new List<(EndlessReward, string?)>(), _index);
        for (var i = 0; i < EndlessRewardsView.Length; i++)
        {
            gifts.Add((_config.Chain[index], PriceOf(_config.Chain[index])));
            index = _config.Next(index);
        }
        view.Show(gifts);
        return true;
    }

    private string? PriceOf(EndlessReward gift) => gift.ProductId is { } product ? catalogue.Find(product)?.PriceText : null;
}

public sealed class EndlessRewardsPresenter(EndlessRewardsView view, ActiveEvents events, EndlessRewardsActionSource actions) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.Head.Back.Clicked += () => actions.TrySetResult(EndlessRewardsAction.Back);
        view.CardClicked += () => actions.TrySetResult(EndlessRewardsAction.ClaimReward);
        disposables.Add(view.Head.Timer.Follow(events, EventTypeId.EndlessRewards));
    }
}
