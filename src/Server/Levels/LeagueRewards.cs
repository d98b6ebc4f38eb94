using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Rewards;
using Server.Settings;

namespace Server.Levels;

/// <summary>What the league brings in which a player stood when a season ended. One season after the other waits until he takes it.</summary>
internal sealed class LeagueRewards(AccountBook accounts, ServerSettings settings, Treasury treasury) : ILobbyNews
{
    public bool IsKept => true;

    public void Tell(Session session, bool isEntering)
    {
        var ended = accounts.Get(session.PlayerId).EndedSeasons;
        if (ended.Count == 0 || (!isEntering && session.ToldSeasons == ended.Count))
            return;
        session.ToldSeasons = ended.Count;
        session.Tell(new LeagueSeasonOver(ended[0], [.. RewardsFor(ended[0]).Select(reward => new LeagueSeasonReward(reward.Name, reward.Value))]));
    }

    /// <summary>Takes what the player was told of last; a second request doesn't take the next season's, which he hasn't seen.</summary>
    public bool Claim(Session session)
    {
        var ended = accounts.Get(session.PlayerId).EndedSeasons;
        if (ended.Count == 0 || session.ToldSeasons != ended.Count)
            return false;
        var rewards = RewardsFor(ended[0]).ToLookup(reward => reward.Type == RewardType.Cards);
        session.News.SeesLobby();
        accounts.Change(session.PlayerId, player =>
        {
            player = treasury.Book(player with { EndedSeasons = [.. player.EndedSeasons.Skip(1)] }, rewards[false]).Account;

            // What is on the cards is news.
            return treasury.Give(player, rewards[true]);
        });
        return true;
    }

    private IReadOnlyList<Reward> RewardsFor(int stars) => settings.Leagues.Of(stars).Rewards;
}

internal sealed class ClaimMailReward(LeagueRewards leagues) : LobbyRequest<ClaimMail, MailClaimed>
{
    protected override MailClaimed Answer(Session session, ClaimMail asked) => new(asked.Mail switch
    {
        MailType.LeagueSeason => leagues.Claim(session),
        _ => false,
    });
}
