namespace Server.Accounts;

/// <summary>What a player lost because the disk did, until he has been told.</summary>
public enum Loss
{
    Nothing = 0,

    /// <summary>The account is as it was when the last good copy was made.</summary>
    SinceCopy = 1,

    /// <summary>There was no copy; he begins anew.</summary>
    Everything = 2,
}
