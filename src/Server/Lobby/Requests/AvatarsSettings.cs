using Protocol.Lobby;
using Server.Accounts;

namespace Server.Lobby.Requests;

internal sealed class AvatarsSettings(AccountBook accounts, Avatars avatars) : LobbyRequest<AskForAvatars>
{
    protected override void Hear(Session session, AskForAvatars asked)
    {
        var player = accounts.Get(session.PlayerId);
        session.Tell(new AvatarList([.. avatars.All.Select(avatar => new Avatar(avatar.Id, avatar.Address, avatar.Address == player.Avatar, IsNew: false))]));
    }
}
