namespace Components.SocialManagement;

/// <summary>By which service a player signs in.</summary>
public enum AuthType
{
    /// <summary>A guest.</summary>
    Custom = 0,
    GPGS = 1,
    VK = 2,
    FB = 3,
    GC = 4,
    TW = 5,
    WP8 = 6,
    Mail = 7,
    OK = 8,
    Apple = 9,
}

public static class AuthTypeExtensions
{
    /// <summary>A service's sign and its name, which is the same in every language; null for what nobody signs in by here.</summary>
    public static (string Picture, string Name)? Service(this AuthType type) => type switch
    {
        AuthType.FB => (Art.SignIn.Facebook, "Facebook"),
        AuthType.VK => (Art.SignIn.Vk, "VK"),
        AuthType.Apple => (Art.SignIn.Apple, "Apple"),
        AuthType.GPGS => (Art.SignIn.GooglePlayGames, "Google Play Games"),
        _ => null,
    };
}
