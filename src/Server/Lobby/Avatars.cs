using Server.Accounts;
using Server.Settings;

namespace Server.Lobby;

/// <summary>The pictures a player can show: the game's own, and the one he brought from where he signed in.</summary>
public sealed class Avatars(AvatarSettings settings)
{
    private const int Own = 0;

    /// <summary>All the player can choose from, in the order of the list, with their ids.</summary>
    public IEnumerable<(int Id, string Address)> For(Account player)
    {
        if (player.SocialAvatar.Length > 0)
            yield return (Own, player.SocialAvatar);
        foreach (var avatar in settings.Avatars)
            yield return (avatar.Id, AssetAddress.Of(avatar.Picture));
    }
}
