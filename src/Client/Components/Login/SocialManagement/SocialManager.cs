namespace Components.SocialManagement;

public interface ISocialManager
{
    void Login(AuthType authType);

    // These speak to the service with which the player is logged in; for a guest they do nothing.
    void Logout();
    void GetUserFriends();
    void ShareWithFriends(string contentURL, string contentMessage);
}

/// <summary>Finds the service that is meant.</summary>
public sealed class SocialManager(IReadOnlyList<ISocialAdapter> adapters, IPlayerGlobalData player) : ISocialManager
{
    private ISocialAdapter? Current => Find((AuthType)player.AccType);

    public void Login(AuthType authType) => Find(authType)?.Login();
    public void Logout() => Current?.Logout();
    public void GetUserFriends() => Current?.GetUserFriends();
    public void ShareWithFriends(string contentURL, string contentMessage) => Current?.ShareWithFriends(contentURL, contentMessage);

    private ISocialAdapter? Find(AuthType authType) => adapters.FirstOrDefault(adapter => adapter.AuthType == authType);
}
