using Protocol;
using Server.Accounts;

namespace Server.Lobby.Requests;

/// <summary>The list of avatars. The client reads the event when the answer arrives behind it.</summary>
internal sealed class AvatarsSettings(AccountBook accounts, Avatars avatars) : ILobbyRequest
{
    public byte Code => NetworkCodes.Master.AvatarsSettings;

    public Table Answer(Session session, Table content)
    {
        var player = accounts.Get(session.PlayerId);
        session.Raise(Code, new Table
        {
            {
                0,
                avatars.For(player).Select(avatar => new Table
                {
                    { 0, avatar.Id },
                    { 1, avatar.Address },
                    { 2, avatar.Address == player.Avatar },
                    { 3, false },
                }).ToArray()
            },
        });
        return new Table();
    }
}
