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
