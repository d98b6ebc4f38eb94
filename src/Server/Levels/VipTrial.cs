using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Loop;
using Server.Rewards;
using Server.Settings;
using Server.Shop;

namespace Server.Levels;

/// <summary>One day in the VIP club, once for each player. The store knows it as an offer that costs nothing.</summary>
internal sealed class VipTrial(ServerSettings settings, ServerLoop loop) : IProductOwner
{
    public const string ProductId = "vip_trial";

    public decimal? PriceOf(string productId) => productId == ProductId ? 0 : null;

    public (Account Player, IReadOnlyList<Reward> Rewards) Deliver(Account player, string productId) =>
        player.DidTryVip ? (player, []) : (player with { DidTryVip = true }, [new Reward(RewardType.Vip1, "Vip1", 1)]);

    /// <summary>From the day on which the club opens, and not to those who are in it.</summary>
    public StoreOffer? OfferFor(Account player, StoreOffer offer) => IsFor(player) && !player.IsMember(loop.Today) ? offer : null;

    public bool IsFor(Account player) => !player.DidTryVip && settings.Features.IsOpen(FeatureType.VipClub, player.Level);
}

internal sealed class FreeVip(AccountBook accounts, Treasury treasury, VipTrial trial) : LobbyRequest<TryVip>
{
    protected override void Hear(Session session, TryVip asked)
    {
        if (!trial.IsFor(accounts.Get(session.PlayerId)))
            return;
        accounts.Change(session.PlayerId, player =>
        {
            var (changed, rewards) = trial.Deliver(player, VipTrial.ProductId);
            return treasury.Give(changed, rewards);
        });
    }
}
