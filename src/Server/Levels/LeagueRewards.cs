using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Rewards;
using Server.Settings;

namespace Server.Levels;

/// <summary>What the league brings in which a player stood when a season ended: his stars wait until he takes it.</summary>
internal sealed class LeagueRewards(AccountBook accounts, ServerSettings settings, Treasury treasury) : WaitingMail<int>(accounts)
{
    public override MailType Type => MailType.LeagueSeason;

    protected override IReadOnlyList<int> WaitingFor(Account player) => player.EndedSeasons;

    protected override Account Without(Account player, IReadOnlyList<int> left) => player with { EndedSeasons = left };

    protected override void Tell(Session session, int stars) =>
        session.Tell(new LeagueSeasonOver(stars, [.. RewardsFor(stars).Select(reward => new LeagueSeasonReward(reward.Name, reward.Value))]));

    protected override Account Give(Account player, int stars)
    {
        var rewards = RewardsFor(stars).ToLookup(reward => reward.Type == RewardType.Cards);

        // What is on the cards is news.
        return treasury.Give(treasury.Book(player, rewards[false]).Account, rewards[true]);
    }

    private IReadOnlyList<Reward> RewardsFor(int stars) => settings.Leagues.Of(stars).Rewards;
}
