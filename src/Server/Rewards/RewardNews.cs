using Server.Accounts;
using Server.Lobby;

namespace Server.Rewards;

/// <summary>Lets a player see what he was given.</summary>
internal sealed class RewardNews(AccountBook accounts) : ILobbyNews
{
    public void Tell(Session session, bool isEntering)
    {
        var untold = accounts.Get(session.PlayerId).Untold;
        if (untold.Count == 0)
            return;
        accounts.Change(session.PlayerId, player => player with { Untold = [] });
        foreach (var rewards in untold)
            session.Tell(rewards);
    }
}
