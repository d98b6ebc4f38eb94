using Protocol;
using Protocol.Lobby;
using Protocol.Settings;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Settings;

namespace Server.Chests;

internal sealed class CollectionInfo(AccountBook accounts, ServerSettings settings) : LobbyRequest<AskForCollection, CollectionList>
{
    /// <summary>As the client ranks them.</summary>
    private static readonly string[] _rarities = ["default", "common", "rare", "epic", "vip", "unique"];

    protected override CollectionList Answer(Session session, AskForCollection asked)
    {
        var player = accounts.Get(session.PlayerId);
        return new CollectionList([.. settings.Chests.Collection.Items.Select(item => Of(item, player))]);
    }

    private CollectionEntry Of(ChestSettings.Item item, Account player)
    {
        var isDie = Skins.IsDie(item.Id);
        var reward = settings.Chests.Collection.Complete.GetValueOrDefault(item.Rarity);
        return new CollectionEntry(
            item.Id,
            Skins.Term(item.Id),
            Array.IndexOf(_rarities, item.Rarity),
            Category: isDie ? 1 : 0,
            Skins.Picture(item.Id),
            Skins.Model(item.Id),
            item.Parts,
            Math.Min(player.Collection.PartsOf(item.Id), item.Parts),
            IsSelected: item.Id == (isDie ? player.Collection.Dice : player.Collection.Cup),
            reward.Type,
            reward.Value,
            player.Collection.IsNew(item),
            item.Rarity);
    }
}

internal sealed class EnableCollectionItem(AccountBook accounts, ServerSettings settings) : LobbyRequest<PickCollectionItem, CollectionItemPicked>
{
    protected override CollectionItemPicked Answer(Session session, PickCollectionItem asked)
    {
        var item = settings.Chests.Collection.Items.FirstOrDefault(item => item.Id == asked.Id);
        var collection = accounts.Get(session.PlayerId).Collection;
        if (item is null || !collection.Has(item))
            return new CollectionItemPicked(false);
        // A prize can be taken to the table without a look into the collection.
        if (collection.IsNew(item))
            collection = collection with { Seen = [.. collection.Seen, item.Id] };
        accounts.Change(session.PlayerId, player => player with { Collection = Skins.IsDie(item.Id) ? collection with { Dice = item.Id } : collection with { Cup = item.Id } });
        return new CollectionItemPicked(true, item.Id);
    }
}

internal sealed class MarkAsSeenCollectionItem(AccountBook accounts, ServerSettings settings) : LobbyRequest<CollectionItemSeen>
{
    protected override void Hear(Session session, CollectionItemSeen asked)
    {
        var collection = accounts.Get(session.PlayerId).Collection;
        if (settings.Chests.Collection.Items.Any(item => item.Id == asked.Id && collection.IsNew(item)))
            accounts.Change(session.PlayerId, player => player with { Collection = collection with { Seen = [.. collection.Seen, asked.Id] } });
    }
}
