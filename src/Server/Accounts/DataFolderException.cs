namespace Server.Accounts;

/// <summary>The server can't work with its data folder.</summary>
/// <param name="isTooOld">A newer version has used it; otherwise it can't be read or written to.</param>
internal sealed class DataFolderException(string message, bool isTooOld = false, Exception? cause = null) : IOException(message, cause)
{
    public bool IsTooOld => isTooOld;
}

/// <summary>Another server works with these accounts.</summary>
internal sealed class AccountsInUseException(string message, Exception cause) : IOException(message, cause);
