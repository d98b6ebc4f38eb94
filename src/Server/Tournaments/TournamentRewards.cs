using Protocol.Lobby;
using Protocol.Settings;
using Server.Accounts;
using Server.Lobby;
using Server.Rewards;

namespace Server.Tournaments;

/// <summary>How a player has done in tournaments that are over, with his prizes.</summary>
internal sealed class TournamentRewards(AccountBook accounts, Treasury treasury) : WaitingMail<TournamentOver>(accounts)
{
    public override MailType Type => MailType.Tournament;

    protected override IReadOnlyList<TournamentOver> WaitingFor(Account player) => player.EndedTournaments;

    protected override Account Without(Account player, IReadOnlyList<TournamentOver> left) => player with { EndedTournaments = left };

    protected override void Tell(Session session, TournamentOver mail) => session.Tell(mail);

    protected override Account Give(Account player, TournamentOver mail) =>
        treasury.Book(player, mail.Prizes.Select(prize => new Reward(prize.Type, prize.Name ?? "", prize.Value))).Account;
}
