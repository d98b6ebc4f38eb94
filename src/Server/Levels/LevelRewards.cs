using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Rewards;
using Server.Settings;

namespace Server.Levels;

/// <summary>What new levels bring. It waits until the player takes it, and is told at each of his visits until then.</summary>
internal sealed class LevelRewards(AccountBook accounts, ServerSettings settings, Treasury treasury) : ILobbyNews
{
    public bool IsKept => true;

    public void Tell(Session session, bool isEntering)
    {
        var player = accounts.Get(session.PlayerId);
        if (player.Level <= player.RewardedLevel || (!isEntering && session.ToldLevel == player.Level))
            return;
        session.ToldLevel = player.Level;
        session.Tell(new LevelReached(player.Level, Of(player)));
    }

    /// <returns>False when there was nothing to take.</returns>
    public bool Claim(Session session)
    {
        if (accounts.Get(session.PlayerId) is var player && player.Level <= player.RewardedLevel)
            return false;
        accounts.Change(player.Id, one => treasury.Book(one with { RewardedLevel = one.Level }, Of(one)).Account);
        return true;
    }

    private IReadOnlyList<Reward> Of(Account player) => settings.Players.RewardsOf(player.RewardedLevel + 1, player.Level);
}

internal sealed class ClaimLevelUpRewards(LevelRewards levels) : LobbyRequest<ClaimLevelRewards, LevelRewardsClaimed>
{
    protected override LevelRewardsClaimed Answer(Session session, ClaimLevelRewards asked) => new(levels.Claim(session));
}
