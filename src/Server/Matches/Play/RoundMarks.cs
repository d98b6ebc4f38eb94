namespace Server.Matches.Play;

/// <summary>What happened in a round, in the bits that players are sent.</summary>
[Flags]
internal enum RoundMarks : short
{
    None = 0,
    Double = 1,
    UnDobrix = 2,
    AdditionalRoll = 4,
    Dobrix = 8,
}
