namespace Protocol;

/// <summary>What a client says of itself when it logs in.</summary>
public static class LoginParameters
{
    /// <summary>Opens the account of this device: never log it.</summary>
    public const string UserId = "uid";
    public const string Version = "version";
    public const string Platform = "platform";
    public const string Name = "username";
    public const string Avatar = "avatar";

    /// <summary>The service by which the player signed in, and his id there.</summary>
    public const string AccountType = "acc_type";
    public const string AccountId = "acc_id";

    /// <summary>Where push messages reach him.</summary>
    public const string PushId = "one_signal";
}
