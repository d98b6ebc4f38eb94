using Protocol;
using Protocol.Lobby;
using Protocol.Settings;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Rewards;
using Server.Settings;
using Server.Shop;

namespace Server.Events.EndlessRewards;

/// <summary>A pier on which one gift follows the other; some are free, some are bought, and there is no last one.</summary>
internal sealed class EndlessRewardsEvent(ServerSettings settings, Treasury treasury) : ITimedEvent, IProductOwner
{
    public EventTypeId Type => EventTypeId.EndlessRewards;

    public EndlessRewardsConfig Config { get; } = settings.Events.EndlessRewards;

    public Account Enter(Account player, EventRun run) =>
        player.Events.EndlessRewards.Run == run.Id ? player : With(player, new EndlessRewardsProgress(run.Id));

    /// <returns>Null when the gift at his position isn't free, and for who hasn't the event yet.</returns>
    public Account? Claim(Account player)
    {
        if (player.Events.EndlessRewards.Run == 0)
            return null;
        var gift = Config.Chain[IndexOf(player)];
        return gift.ChainItemType == ChainItemType.Free ? treasury.Give(StepOn(player), gift.Rewards) : null;
    }

    /// <summary>The chain may have become shorter since he was there.</summary>
    public int IndexOf(Account player) => Math.Min(player.Events.EndlessRewards.Index, Config.Chain.Count - 1);

    public decimal? PriceOf(string productId) =>
        Config.Chain.Any(gift => gift.ProductId == productId) ? settings.Shop.DollarsFor(productId) : null;

    /// <summary>It was paid, so it is given wherever the player stands; he steps on if it was the next one.</summary>
    public (Account Player, IReadOnlyList<Reward> Rewards) Deliver(Account player, string productId) =>
        (Config.Chain[IndexOf(player)].ProductId == productId ? StepOn(player) : player, Config.Chain.First(gift => gift.ProductId == productId).Rewards);

    private static Account With(Account player, EndlessRewardsProgress progress) => player with { Events = player.Events with { EndlessRewards = progress } };

    private Account StepOn(Account player) => With(player, player.Events.EndlessRewards with { Index = Config.Next(IndexOf(player)) });
}

internal sealed class EndlessRewardsPosition(EndlessRewardsEvent pier, EventCalendar calendar, TimedEvents events) : LobbyRequest<AskForEndlessPosition, EndlessPosition>
{
    protected override EndlessPosition Answer(Session session, AskForEndlessPosition asked) =>
        new(pier.IndexOf(events.Current(session.PlayerId)), calendar.Today.SecondsTo(calendar.Now(pier.Type).End));
}

internal sealed class EndlessRewardsChain(EndlessRewardsEvent pier) : LobbyRequest<AskForEndlessRewards, EndlessRewardsNews>
{
    protected override EndlessRewardsNews Answer(Session session, AskForEndlessRewards asked) => new(pier.Config);
}

internal sealed class ClaimFreeReward(EndlessRewardsEvent pier, TimedEvents events, AccountBook accounts) : LobbyRequest<ClaimEndlessReward, EndlessRewardClaimed>
{
    protected override EndlessRewardClaimed Answer(Session session, ClaimEndlessReward asked)
    {
        if (pier.Claim(events.Current(session.PlayerId)) is not { } rewarded)
            return new EndlessRewardClaimed(false);
        accounts.Change(session.PlayerId, _ => rewarded);
        return new EndlessRewardClaimed(true);
    }
}
