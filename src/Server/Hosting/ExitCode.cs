namespace Server.Hosting;

/// <summary>How a server ended, for the program that has started it.</summary>
public enum ExitCode
{
    Ended = 0,

    /// <summary>The reason is on the console and in the log.</summary>
    NotStarted = 1,

    /// <summary>The data folder can't be written to.</summary>
    CannotWrite = 3,

    /// <summary>A newer version has used the data folder.</summary>
    TooOld = 4,

    /// <summary>Another server works with the accounts.</summary>
    InUse = 5,
}
