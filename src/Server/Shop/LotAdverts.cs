using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;

namespace Server.Shop;

/// <summary>Some lots cost adverts in place of gold.</summary>
internal sealed class LotAdverts(Shelves shelves, OnlinePlayers players) : IAdvertReward
{
    public string Placement => AdPlacementCodes.LOT_ID;

    public Account? Give(Account player, string detail) =>
        shelves.Find(detail) is { } lot && shelves.StateOf(player, lot) == ProductState.WaitForAd ? shelves.Watch(player, lot) : null;

    public void Given(Account player, string detail)
    {
        var lot = shelves.Find(detail)!;
        shelves.Note(players.Find(player.Id));
        players.Tell(player.Id, new LotChanged(true, detail, shelves.WatchedFor(player, lot), lot.AdProgress![1], shelves.StateOf(player, lot)));
    }
}
