using Protocol;
using Server.Accounts;

namespace Server.Lobby.Requests;

/// <summary>The player said how he likes the game, or closed the question: he is not asked again.</summary>
internal sealed class ProcessRateUsResponse(AccountBook accounts) : ILobbyRequest
{
    public byte Code => NetworkCodes.Master.ProcessRateUsResponse;

    public Table Answer(Session session, Table content)
    {
        accounts.Change(session.PlayerId, player => player with { HasRated = true });
        return new Table();
    }
}
