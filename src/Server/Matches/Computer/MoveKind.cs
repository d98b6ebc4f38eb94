namespace Server.Matches.Computer;

internal enum MoveKind
{
    Roll,
    Bank,
    AdditionalRoll,
    DoublePoints,
    CancelLoss,
    AcceptLoss,
}
