using Protocol;

namespace Server.Matches;

/// <summary>A player run by the server. He hears what a client in his seat would hear, and nothing else.</summary>
public interface IComputerPlayer
{
    /// <summary>Negative, so that it is never an account's.</summary>
    int AccountId { get; }

    /// <summary>His player properties, complete.</summary>
    Table Properties { get; }

    /// <summary>An event sent to his seat. He answers later, from a timer, never inside this call.</summary>
    void Receive(byte eventCode, Table content);
}
