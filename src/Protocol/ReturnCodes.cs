namespace Protocol;

/// <summary>What the server answers to an operation; every number not named here is a refusal without a name.</summary>
public static class ReturnCodes
{
    public const short Ok = 0;

    /// <summary>A refusal that asks nothing special of the client.</summary>
    public const short Refused = 1;

    /// <summary>Joining failed because the player still holds a seat there; the client answers by taking it again.</summary>
    public const short StillInactiveMember = 32749;

    /// <summary>The match refused a raised game request; parameter 0 names which one.</summary>
    public const short GameRequestRefused = 32752;
}
