using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;

namespace Server.Rewards;

/// <summary>Lets a player see what he was given, at each of his visits until he has closed it.</summary>
internal sealed class RewardNews(AccountBook accounts) : ILobbyNews
{
    /// <summary>A client that never says that something was closed isn't told more and more.</summary>
    public const int MostUnseen = 20;

    public void Tell(Session session, bool isEntering)
    {
        var player = accounts.Get(session.PlayerId);
        if (player.Untold.Count > 0)
            player = accounts.Change(player.Id, one => one with
            {
                Untold = [],
                ToldGifts = [.. one.ToldGifts.Concat(one.Untold.Select(rewards => new ToldGift(ToldGift.NewId(), rewards))).TakeLast(MostUnseen)],
            });
        foreach (var gift in player.ToldGifts)
            if (session.Announce(gift.Id, again: isEntering))
                session.Tell(gift.Rewards);
    }
}

/// <summary>He has seen it, whether it was a gift or a chest.</summary>
internal sealed class CloseGift(AccountBook accounts) : LobbyRequest<GiftClosed>
{
    protected override void Hear(Session session, GiftClosed asked)
    {
        var player = accounts.Get(session.PlayerId);
        if (player.ToldGifts.Any(gift => gift.Id == asked.Id) || player.OpenedChests.Any(chest => chest.Id == asked.Id))
            accounts.Change(player.Id, one => one with
            {
                ToldGifts = [.. one.ToldGifts.Where(gift => gift.Id != asked.Id)],
                OpenedChests = [.. one.OpenedChests.Where(chest => chest.Id != asked.Id)],
            });
    }
}
