using Components.Lobby;
using Components.SocialManagement;
using Protocol.Lobby;

namespace Components.LoginScreen;

/// <summary>Who played here as a guest, so that the login screen can greet him before it has a connection.</summary>
/// <param name="Avatar">The address of his picture.</param>
public sealed record KnownGuest(string Name, string Avatar)
{
    /// <summary>The same picture among the game's own: no connection brings the one from the web yet.</summary>
    public string Picture => Art.Avatars.All.FirstOrDefault(own => own.EndsWith($"-{Path.GetFileNameWithoutExtension(Avatar)}", StringComparison.Ordinal)) ?? Art.Avatars.Nobody;
}

/// <summary>Keeps how the guest looks at present.</summary>
public sealed class KnownGuestInfo(IRepository repository) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer)
    {
        var guest = new KnownGuest(info.Name ?? "", info.Avatar ?? "");
        if (info.AccountType == (int)AuthType.Custom && !(repository.TryGet<KnownGuest>(PersistentStorageKeys.KnownGuest, out var known) && known == guest))
            repository.Set(PersistentStorageKeys.KnownGuest, guest);
    }
}
