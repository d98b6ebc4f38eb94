using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Loop;
using Server.Settings;

namespace Server.Chests;

internal sealed class ActivateChest(AccountBook accounts, ServerSettings settings, ServerLoop loop) : LobbyRequest<StartChest, ChestStarted>
{
    protected override ChestStarted Answer(Session session, StartChest asked)
    {
        var player = accounts.Get(session.PlayerId);
        var chest = player.Chest(asked.Id);
        if (chest is { ReadyAt: null } && player.Chests.Count(one => one.ReadyAt > loop.Today) < MayWait(player))
        {
            var seconds = settings.SecondsToUnlock(player, chest.UnlockSeconds);
            chest = chest with { UnlockSeconds = seconds, ReadyAt = loop.Today.AddSeconds(seconds) };
            accounts.Change(player.Id, one => one.With(chest));
        }

        if (chest?.ReadyAt is null)
        {
            session.News.Asked();
            return new ChestStarted(false, asked.Id, 0, 0);
        }

        var today = loop.Today;
        return new ChestStarted(true, chest.Id, today.SecondsTo(chest.ReadyAt), settings.Chests.GoldToOpenNow(chest.Left(today)));
    }

    private int MayWait(Account player) => player.IsMember(loop.Today) && settings.Vip.PerkAt(player.VipLevel, VipConst.ChestSlot) is not null ? 2 : 1;
}

/// <summary>A chest that is ready costs nothing; for any other the time left is paid in gold.</summary>
internal sealed class OpenSlotChest(AccountBook accounts, ServerSettings settings, ChestContents contents, ServerLoop loop) : LobbyRequest<OpenChest, ChestOpened>
{
    protected override ChestOpened Answer(Session session, OpenChest asked)
    {
        var player = accounts.Get(session.PlayerId);
        if (player.Chest(asked.Id) is not { } chest || settings.Chests.GoldToOpenNow(chest.Left(loop.Today)) is var cost && cost > player.Gold)
            return new ChestOpened(false);
        var (account, opened) = contents.Open(player with { Gold = player.Gold - cost, Chests = [.. player.Chests.Where(one => one.Id != chest.Id)] }, chest.Kind);
        accounts.Change(player.Id, _ => account);
        session.Announce(opened.Id);
        return new ChestOpened(true, chest.Kind, opened.Prizes);
    }
}
