namespace Components.SocialManagement;

/// <summary>One service by which players sign in. Its answers come later, through the events.</summary>
public interface ISocialAdapter
{
    /// <summary>The player's id there, his name, the address of his picture and the kind of account.</summary>
    event Action<string, string, string, AuthType>? OnGotUserInfo;

    event Action? OnGetUserInfoFailed;

    /// <summary>The player himself has ended the sign-in.</summary>
    event Action? OnCalledOff;

    /// <summary>The ids of the friends who play too.</summary>
    event Action<string[]>? OnGotUserFriends;

    AuthType AuthType { get; }

    void Login();
    void Logout();
    void GetUserFriends();
    void ShareWithFriends(string contentURL, string contentMessage);
}
