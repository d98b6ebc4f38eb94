namespace Protocol;

/// <summary>The operations whose answers reach the client as an <see cref="Messages.OperationResponse"/>.</summary>
public static class OperationCodes
{
    /// <summary>A request of <see cref="NetworkCodes.Master"/>, with the parameters of <see cref="ParameterCodes"/>.</summary>
    public const byte Custom = 100;

    public const byte Ping = 249;

    /// <summary>Only a refusal is answered; what an accepted event causes comes as events.</summary>
    public const byte RaiseEvent = 253;
}
