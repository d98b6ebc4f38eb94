using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;

namespace Server.Seasons;

internal sealed class BattlePassRewardsSetup(SeasonDesk desk) : LobbyRequest<AskForSeason>
{
    protected override void Hear(Session session, AskForSeason asked) => desk.Show(session);
}

internal sealed class ClaimBattlePassReward(AccountBook accounts, SeasonRewards rewards, SeasonDesk desk, ChatMenu chat) : LobbyRequest<ClaimSeasonReward, SeasonRewardClaimed>
{
    protected override SeasonRewardClaimed Answer(Session session, ClaimSeasonReward asked)
    {
        var player = accounts.Get(session.PlayerId);
        var isElite = player.Season.Pass == PremiumPassTypes.ExtendedPremium;
        if ((isElite ? rewards.CollectElite(player, asked.Id) : rewards.Collect(player, asked.Id, isDoubled: false)) is not { } rewarded)
        {
            desk.Show(session);
            return new SeasonRewardClaimed(false);
        }

        accounts.Change(player.Id, _ => rewarded);
        if (rewarded.ChatItems.Count > player.ChatItems.Count)
            session.Tell(chat.For(rewarded));
        return new SeasonRewardClaimed(true);
    }
}

internal sealed class SkipBattlePass(AccountBook accounts) : LobbyRequest<LeaveSeason>
{
    protected override void Hear(Session session, LeaveSeason asked)
    {
        if (accounts.Get(session.PlayerId).Season.IsOver)
            accounts.Change(session.PlayerId, player => player with { Season = player.Season.Next() });
    }
}
