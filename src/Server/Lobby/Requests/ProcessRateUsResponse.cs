using Protocol.Lobby;
using Server.Accounts;

namespace Server.Lobby.Requests;

/// <summary>The player said how he likes the game, or closed the question: he is not asked again.</summary>
internal sealed class ProcessRateUsResponse(AccountBook accounts) : LobbyRequest<RatingGiven>
{
    protected override void Hear(Session session, RatingGiven asked) => accounts.Change(session.PlayerId, player => player with { Rating = Math.Clamp(asked.Rating, 0, 5) });
}
