using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;
using Server.Matches;
using Server.Rewards;
using Server.Settings;

namespace Server.Events;

/// <summary>New players play duels for the first dice and the first cup of their own, stage by stage.</summary>
internal sealed class WelcomeChallengeNews(AccountBook accounts, ServerSettings settings) : ILobbyNews
{
    /// <summary>Told later, it would show a prize again that he has just left for another time.</summary>
    public bool IsKept => true;

    /// <summary>Only on arrival: the client counts a finished duel by itself, and would count it twice.</summary>
    public void Tell(Session session, bool isEntering)
    {
        if (isEntering && WelcomeChallenge.StageOf(accounts.Get(session.PlayerId), settings) is { IsRunning: true } stage)
            session.Tell(stage);
    }
}

/// <summary>Won or lost, every duel counts that was played to its end.</summary>
internal sealed class WelcomeChallengeCounter : ICountsMatches
{
    public Account Count(Account player, MatchResult match)
    {
        if (match is not { Mode: MatchMode.Duel, HasLeft: false })
            return player;
        var challenge = player.Events.WelcomeChallenge;
        return player with { Events = player.Events with { WelcomeChallenge = challenge with { Played = challenge.Played + 1 } } };
    }
}

internal sealed class EventWelcomeChallenge(AccountBook accounts, ServerSettings settings) : LobbyRequest<AskForChallenge, ChallengeStage>
{
    protected override ChallengeStage Answer(Session session, AskForChallenge asked) => WelcomeChallenge.StageOf(accounts.Get(session.PlayerId), settings);
}

internal sealed class ClaimWelcomeChallengeReward(AccountBook accounts, ServerSettings settings, Treasury treasury) : LobbyRequest<ClaimChallengeReward, ChallengeRewardClaimed>
{
    protected override ChallengeRewardClaimed Answer(Session session, ClaimChallengeReward asked)
    {
        var player = accounts.Get(session.PlayerId);
        if (WelcomeChallenge.StageOf(player, settings) is not { IsRunning: true } stage || stage.Played < stage.Required)
            return new ChallengeRewardClaimed(false);
        var next = player with { Events = player.Events with { WelcomeChallenge = new ChallengeProgress(player.Events.WelcomeChallenge.Stage + 1) } };
        var grant = treasury.Book(next, stage.Rewards);
        // The challenge shows its prize itself. What is paid for one that he has already would go unseen.
        accounts.Change(player.Id, _ => grant.PaidOut.Count == 0 ? grant.Account : treasury.Give(next, stage.Rewards));
        return new ChallengeRewardClaimed(true);
    }
}

internal static class WelcomeChallenge
{
    private static readonly ChallengeStage _over = new(0, 0, [], IsRunning: false, ItemId: 0);

    public static ChallengeStage StageOf(Account player, ServerSettings settings)
    {
        var (stage, played) = player.Events.WelcomeChallenge;
        return settings.Events.WelcomeChallenge.Stages.ElementAtOrDefault(stage) is { } rules
            ? new ChallengeStage(Math.Min(played, rules.Required), rules.Required, [rules.Reward], IsRunning: true, rules.ItemId)
            : _over;
    }
}
