using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;

namespace Server.Rewards;

/// <summary>How a match ended that went on without the player. Its chips are booked already.</summary>
internal sealed class MissedMatches(AccountBook accounts) : WaitingMail<MatchOver>(accounts)
{
    public override MailType Type => MailType.Match;

    protected override IReadOnlyList<MatchOver> WaitingFor(Account player) => player.MissedMatch is { } match ? [match] : [];

    protected override Account Without(Account player, IReadOnlyList<MatchOver> left) => player with { MissedMatch = null };

    protected override void Tell(Session session, MatchOver mail) => session.Tell(mail);

    protected override Account Give(Account player, MatchOver mail) => player;
}
