namespace Protocol.Wire;

public enum LinkState
{
    Opening,
    Open,
    Closed,
}
