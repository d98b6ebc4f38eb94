using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Lobby.Requests;

namespace Server.Rewards;

/// <summary>What ended without the player, and what it has brought him. He takes it with <see cref="ClaimMail"/>.</summary>
internal interface IMail
{
    MailType Type { get; }

    /// <returns>False when there was nothing to take.</returns>
    bool Claim(Session session);
}

/// <summary>Mail that waits in the account, the oldest first. The player is told of one at a time, at each of his visits until he takes it.</summary>
/// <typeparam name="T">What the account keeps of each.</typeparam>
internal abstract class WaitingMail<T>(AccountBook accounts) : IMail, ILobbyNews
{
    public bool IsKept => true;

    public abstract MailType Type { get; }

    public void Tell(Session session, bool isEntering)
    {
        var waiting = WaitingFor(accounts.Get(session.PlayerId));
        if (waiting.Count == 0 || (!isEntering && session.ToldMail.GetValueOrDefault(Type) == waiting.Count))
            return;
        session.ToldMail[Type] = waiting.Count;
        Tell(session, waiting[0]);
    }

    /// <summary>Takes what the player was told of last; a second request doesn't take the next one, which he hasn't seen.</summary>
    public bool Claim(Session session)
    {
        var waiting = WaitingFor(accounts.Get(session.PlayerId));
        if (waiting.Count == 0 || session.ToldMail.GetValueOrDefault(Type) != waiting.Count)
            return false;
        // Another one may come while he stays.
        session.ToldMail.Remove(Type);
        accounts.Change(session.PlayerId, player => Give(Without(player, [.. waiting.Skip(1)]), waiting[0]));
        return true;
    }

    protected abstract IReadOnlyList<T> WaitingFor(Account player);

    protected abstract Account Without(Account player, IReadOnlyList<T> left);

    protected abstract void Tell(Session session, T mail);

    protected abstract Account Give(Account player, T mail);
}

internal sealed class ClaimMailReward(IReadOnlyList<IMail> mails) : LobbyRequest<ClaimMail, MailClaimed>
{
    protected override MailClaimed Answer(Session session, ClaimMail asked) =>
        new(mails.FirstOrDefault(mail => mail.Type == asked.Mail)?.Claim(session) ?? false);
}
