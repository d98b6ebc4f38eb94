namespace Protocol.Wire;

/// <summary>Opens links to a server.</summary>
public interface IDialer
{
    /// <summary>Starts to open a link and returns at once; a failure shows in the link's state.</summary>
    ILink Dial(string host, int port);
}
