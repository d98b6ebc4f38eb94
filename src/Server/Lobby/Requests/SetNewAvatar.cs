using Protocol;
using Server.Accounts;

namespace Server.Lobby.Requests;

/// <summary>The player picks an avatar: {0: id}, answered with {0: accepted, 1: id of the one he has now}.</summary>
internal sealed class SetNewAvatar(AccountBook accounts, Avatars avatars) : ILobbyRequest
{
    public byte Code => NetworkCodes.Master.SetNewAvatar;

    public Table Answer(Session session, Table content)
    {
        var player = accounts.Get(session.PlayerId);
        var wanted = content.Get<int>(0);
        var choice = avatars.For(player).Where(avatar => avatar.Id == wanted).ToList();
        foreach (var (_, address) in choice)
            player = accounts.Change(player.Id, one => one with { Avatar = address });
        return new Table { { 0, choice.Count > 0 }, { 1, avatars.For(player).FirstOrDefault(avatar => avatar.Address == player.Avatar).Id } };
    }
}
