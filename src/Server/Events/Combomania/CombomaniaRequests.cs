using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;

namespace Server.Events.Combomania;

internal sealed class CombomaniaInfo(CombomaniaEvent combomania, TimedEvents events, AccountBook accounts) : LobbyRequest<AskForCombomania, CombomaniaState>
{
    protected override CombomaniaState Answer(Session session, AskForCombomania asked)
    {
        var player = events.Current(session.PlayerId);
        var now = CombomaniaEvent.Leave(player);
        if (!ReferenceEquals(now, player))
            accounts.Change(player.Id, _ => now);
        // Which run he sees, and the time until his place is told.
        if (player.Events.Combomania.Finish != null)
            events.Tell(session);
        return combomania.StateFor(now);
    }
}

internal sealed class CombomaniaLeaderboard(CombomaniaEvent combomania, TimedEvents events) : LobbyRequest<AskForCombomaniaLeaders, CombomaniaLeaders>
{
    protected override CombomaniaLeaders Answer(Session session, AskForCombomaniaLeaders asked) => combomania.LeadersFor(events.Current(session.PlayerId));
}

internal sealed class ClaimCombomaniaReward(CombomaniaEvent combomania, TimedEvents events, AccountBook accounts) : LobbyRequest<ClaimCombomaniaLevel, CombomaniaLevelClaimed>
{
    protected override CombomaniaLevelClaimed Answer(Session session, ClaimCombomaniaLevel asked)
    {
        var rewarded = combomania.Claim(events.Current(session.PlayerId), asked.Level);
        if (rewarded != null)
            accounts.Change(session.PlayerId, _ => rewarded);
        return new CombomaniaLevelClaimed(rewarded != null);
    }
}

internal sealed class ClaimSecondStageReward(CombomaniaEvent combomania, TimedEvents events, AccountBook accounts) : LobbyRequest<ClaimCombomaniaPrize, CombomaniaPrizeClaimed>
{
    protected override CombomaniaPrizeClaimed Answer(Session session, ClaimCombomaniaPrize asked)
    {
        var rewarded = combomania.ClaimPrize(events.Current(session.PlayerId));
        if (rewarded != null)
            accounts.Change(session.PlayerId, _ => rewarded);
        return new CombomaniaPrizeClaimed(rewarded != null);
    }
}
