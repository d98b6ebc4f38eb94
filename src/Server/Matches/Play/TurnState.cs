namespace Server.Matches.Play;

/// <summary>Where a turn stands. The first four are told to players; the others pass within one request.</summary>
internal enum TurnState : byte
{
    StartRound = 1,
    Pick = 2,
    Dobrix = 3,
    UnDobrix = 4,

    /// <summary>A row was booked: roll on, bank, or use a power die.</summary>
    Booked,

    /// <summary>The points were doubled, which ends the turn.</summary>
    Doubled,

    Over,
}
