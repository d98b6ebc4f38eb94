using Protocol.Lobby;
using Server.Accounts;
using Server.Rewards;
using Server.Settings;

namespace Server.Lobby.Requests;

/// <summary>The gift for the first lesson. It comes once, though a player may say more than once that he has finished.</summary>
internal sealed class TutorialCompletion(AccountBook accounts, ServerSettings settings, Treasury treasury) : LobbyRequest<LessonFinished>
{
    protected override void Hear(Session session, LessonFinished asked)
    {
        if (!accounts.Get(session.PlayerId).DidTutorial)
            accounts.Change(session.PlayerId, player => treasury.Give(player with { DidTutorial = true }, settings.Events.ScriptedMatch.Rewards));
    }
}
