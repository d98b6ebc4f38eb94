namespace Server.Accounts;

/// <summary>Who vouches for a player: nobody for a guest, else the service he signed in with.</summary>
public enum AccountType
{
    Guest = 0,
    GooglePlayGames = 1,
    Vk = 2,
    Facebook = 3,
    Apple = 9,
}
