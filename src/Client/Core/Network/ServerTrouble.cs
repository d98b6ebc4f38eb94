namespace Core;

/// <summary>Why the server can't be reached, as far as the program knows it.</summary>
public enum ServerTrouble
{
    /// <summary>Nothing is known: it may be the network.</summary>
    None,

    /// <summary>This machine's own server does not start.</summary>
    NotStarted,

    /// <summary>It can't write to its folder.</summary>
    CannotWrite,

    /// <summary>A newer version has used its data.</summary>
    TooOld,

    /// <summary>The server proves itself by another key than at the first meeting.</summary>
    AnotherKey,
}
