using Protocol.Lobby;
using Server.Accounts;

namespace Server.Lobby.Requests;

internal sealed class SetNewAvatar(AccountBook accounts, Avatars avatars) : LobbyRequest<PickAvatar, AvatarPicked>
{
    protected override AvatarPicked Answer(Session session, PickAvatar asked)
    {
        var player = accounts.Get(session.PlayerId);
        var choice = avatars.All.Where(avatar => avatar.Id == asked.Id).ToList();
        foreach (var (_, address) in choice)
            player = accounts.Change(player.Id, one => one with { Avatar = address });
        return new AvatarPicked(choice.Count > 0, avatars.All.FirstOrDefault(avatar => avatar.Address == player.Avatar).Id);
    }
}
