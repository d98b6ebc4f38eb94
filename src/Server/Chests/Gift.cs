using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Loop;
using Server.Settings;

namespace Server.Chests;

/// <summary>The chest that comes back every few hours, and is there at once for a player who can't pay the smallest bet.</summary>
internal sealed class OpenGift(AccountBook accounts, ServerSettings settings, ChestContents contents, ServerLoop loop) : LobbyRequest<OpenFreeChest, FreeChestOpened>
{
    private ChestSettings.FreeChest Rules => settings.Chests.ChestRules.Free;

    protected override FreeChestOpened Answer(Session session, OpenFreeChest asked)
    {
        var player = accounts.Get(session.PlayerId);
        var waits = player.FreeChestAt > loop.Today;
        if (waits && !accounts.IsPoor(player))
        {
            session.News.Asked();
            return new FreeChestOpened(false);
        }

        // Out of turn it comes as often as somebody is poor. What is worth gold is in it once, or it would pay to stay poor.
        var isFull = !waits || player.HelpedBefore != player.FreeChestAt;
        var (account, opened) = contents.OpenGift(player, player.IsMember(loop.Today), isFull);
        // Who was helped out of turn still gets the next one when it is due.
        accounts.Change(player.Id, _ => waits ? account with { HelpedBefore = player.FreeChestAt } : account with
        {
            FreeChestAt = loop.Today.AddMinutes(Rules.EveryMinutes),
            FreeChestWasSkipped = player.FreeChestAt is null && player.FreeChestWasSkipped,
        });
        session.Announce(opened.Id);
        return new FreeChestOpened(true, opened.Prizes);
    }
}
