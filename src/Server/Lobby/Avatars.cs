using Server.Settings;

namespace Server.Lobby;

/// <summary>The pictures that a player can show.</summary>
public sealed class Avatars(AvatarSettings settings)
{
    /// <summary>In the order of the list, with their ids.</summary>
    public IReadOnlyList<(int Id, string Address)> All { get; } = [.. settings.Avatars.Select(avatar => (avatar.Id, AssetAddress.Of(avatar.Picture)))];
}
