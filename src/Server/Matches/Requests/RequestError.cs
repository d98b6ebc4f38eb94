namespace Server.Matches.Requests;

/// <summary>Why a request was refused, as the player is told.</summary>
internal enum RequestError
{
    None = 0,
    NoMatch = 1,
    NotYourTurn = 2,
    WrongState = 3,
    WrongDice = 4,
    TooFewPoints = 5,
    PowerDiceOff = 6,
    PowerDieUsed = 7,
    NoPowerDice = 8,
    Malformed = 9,
}
